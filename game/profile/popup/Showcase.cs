namespace Wendlow;

/// The souvenirs that a player shows, on plates in her colour. Empty plates stay; on the player's own profile the first of them has a plus.
public sealed class Showcase : Grid
{
    public const int Places = WendlowUserDataManager.SouvenirSlots;

    readonly List<Hollow> _plates = [];
    readonly List<SouvenirItemView> _souvenirItems = [];
    readonly List<Plus> _marks = [];

    /// `withFavourite` gives her favourite one more plate, while she has one.
    public Showcase(bool withFavourite, float height)
    {
        Gap = new(Gaps.S);
        Columns = Places + 1;
        Even = true;
        for (var i = 0; i < Places + (withFavourite ? 1 : 0); i++)
        {
            var plate = Add(new Hollow { Padding = Gaps.XS });
            _plates.Add(plate);
            var plus = plate.Add(new Plus { Active = false });
            plus.Clicked += () => ChooseButton?.Press();
            _marks.Add(plus);
            _souvenirItems.Add(plate.Add(new SouvenirItemView { Active = false }));
        }
        PlateHeight = height;
    }

    public IReadOnlyList<SouvenirItemView> SouvenirItems => _souvenirItems;

    /// What the plus presses, too: the way to her souvenirs, or to the editor that leads there.
    public Button? ChooseButton { get; set; }

    public float PlateHeight
    {
        set
        {
            foreach (var plate in _plates)
                plate.Height = value;
            foreach (var content in _marks.Concat<Node2D>(_souvenirItems))
                content.Height = value - 2 * Gaps.XS;
        }
    }

    public void Tint(SKColor color)
    {
        foreach (var (place, plate) in _plates.Index())
            plate.Tone = (place < Places ? color : Hues.Gold).Pale(0.62f);
    }

    public void Show(ProfileData? profile, bool isOwn)
    {
        var favourite = profile?.FavouriteSouvenir;
        for (var place = 0; place < Places; place++)
            Fill(_souvenirItems[place], profile?.EquippedSouvenirs?.ElementAtOrDefault(place), favourite);
        var next = _souvenirItems.FindIndex(it => !it.Active);
        for (var place = 0; place < Places; place++)
            _marks[place].Active = isOwn && place == next;
        if (_plates.Count == Places)
            return;
        // The favourite may be stored with other capitals than the souvenirs that she shows.
        var stored = profile?.EquippedSouvenirs?.Find(name => IsSame(name, favourite)) ?? favourite;
        Fill(_souvenirItems[Places], stored, favourite);
        _plates[Places].Active = _souvenirItems[Places].Active;
    }

    static bool IsSame(string? one, string? other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    static void Fill(SouvenirItemView slot, string? typeName, string? favourite)
    {
        slot.ShowSouvenir(typeName);
        slot.SetFavourite(IsSame(typeName, favourite));
    }

    sealed class Plus : Button
    {
        protected override void Draw(SKCanvas canvas) => canvas.Plus(Area.MidX, Area.MidY, Height * 0.16f, Hues.Paper, Height * 0.1f);
    }
}
