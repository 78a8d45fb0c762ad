/*
 * Lays out a city's pictures on scrolling sheets, so that they can be compared side by side.
 * Places shows the list picture, banner and landmarks, and Things shows the cards, souvenirs,
 * locals and jobs. Both build their cells with small helpers and hand them to Sheet, which stacks
 * them under a ribbon with the title.
 */
using Wendlow;
using City = Wendlow.Content.City;

namespace Gallery.Samples;

/// All pictures of a city but the rooms of its locals, to see at a glance whether they belong together.
static class CitySamples
{
    /// <summary>
    /// The two upper pictures are 378 and 606 wide, 984 together, which with the gap comes near the
    /// 1000 of a landmark. Landmark files are named by the last two digits of the Id without a
    /// leading zero: an Id of 203 reads "landmark-3".
    /// </summary>
    public static Node2D Places(City city) => Sheet(city.Name,
        new Row(Gaps.S) { Justify = Align.Center, Children = [Place(city, "list", city.Name, 378), Place(city, "banner", city.Airport, 606)] },
        new Grid
        {
            Least = 1000,
            Most = 1000,
            Gap = new(Gaps.S),
            Children = [.. city.Landmarks.Select(it => Place(city, $"landmark-{it.Id % 100}", it.Name, 1000))],
        });

    /// What can be brought home, who lives there, and what there is to do.
    public static Node2D Things(City city) => Sheet(city.Pack.Name,
        Cells(4, Journey.Begin(city).CityCollectibles.IncludedItems.OfType<Tallymar.BackendCollectibleItemConfig>().Select(card =>
        {
            // This runs only when Cells spreads the sequence, by which time Journey.Begin has
            // returned and the journey is under way.
            var view = new CollectibleEconomyItemView();
            view.Init(card.Create(1));
            view.Setup(card);
            return view;
        })),
        Cells(5, city.Souvenirs.Select(it => Thing(it.Picture, it.Name))),
        Cells(5, city.Locals.Select(it => Thing(it.Picture, it.Name))),
        Cells(4, city.Jobs.Select(it => Thing(it.Picture, it.Name))));

    static Node2D Place(City city, string name, string title, float width)
    {
        var picture = Picture.Shipped($"cities:{city.Id}/{name}");
        // The height follows from the picture's proportions: one of 800 by 400 shown 1000 wide
        // becomes 500 high.
        return new Node2D
        {
            Size = new(width, width * picture.Height / picture.Width),
            Children = [new RoundedImage { Picture = picture },
                new Chip { Text = title, Tone = Hues.Night, Height = 46, Anchor = Anchor.TopLeft, Offset = new(Gaps.S, -Gaps.S) }],
        };
    }

    static Column Thing(string picture, string name) => new(Gaps.XS)
    {
        Children =
        [
            new Image(Picture.Shipped(picture)) { DieCut = true, Height = 130 },
            new Label { Text = name, Style = Fonts.Small.On(Hues.Ink), Wrap = true, Align = Align.Center },
        ],
    };

    /// <summary>
    /// Spreading the cells here runs the lazy queries of the callers, once per sheet.
    /// </summary>
    static Grid Cells(int columns, IEnumerable<Node2D> cells) => new() { Columns = columns, Least = 180, Most = 240, Gap = new(Gaps.S), Children = [.. cells] };

    static Spread Sheet(string title, params Node2D[] parts) => new()
    {
        Children =
        [
            new ScrollView
            {
                // The title row always comes first, and the parts follow in the order given.
                Content = new Column(Gaps.M)
                {
                    Padding = Gaps.L,
                    Children = [new Row { Justify = Align.Center, Children = [new Ribbon(title)] }, .. parts],
                },
            },
        ],
    };
}
