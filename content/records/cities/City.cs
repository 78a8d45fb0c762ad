namespace Wendlow.Content;

/// One city with all that belongs to it: who lives there, what stands there and what can be brought home.
public sealed class City
{
    internal City(JsonEntry entry, IReadOnlyList<int> helpSteps)
    {
        Id = entry.Unique("number", "id", entry.Whole("id", 1, 999));
        Order = entry.Unique("order", "order", entry.Whole("order", 1, 999));
        Name = entry.Text("name");
        Country = entry.Country("country");
        Airport = entry.Text("airport", 3);
        Latitude = entry.Number("latitude", -90, 90);
        Longitude = entry.Number("longitude", -180, 180);
        Color = entry.Color("color");
        Accent = entry.Color("accent");
        Map = entry.Numbers("map", 3, -10, 10);
        // Players see 1 and 2 as easy, 3 as hard and 4 as very hard.
        Difficulty = entry.Whole("difficulty", 1, 4);
        Music = entry.Sounds("music", 1);
        Ambience = entry.Sound("ambience");
        Scene = entry.One("scene", it => new CityScene(it));
        var first = Order == 1;
        var landmarks = first ? 2 : 3;
        Landmarks = entry.Many("landmarks", it => new Landmark(it, Id), landmarks, landmarks);
        Locals = entry.Many("locals", it => new Local(it, Id, helpSteps[first ? 0 : 1]), 5, 5);
        Jobs = entry.Many("jobs", it => new Job(it, Id), 1, 9);
        Souvenirs = entry.Many("souvenirs", it => new Souvenir(it, Id), 5, 5);
        Pack = entry.One("pack", it => new CardPack(it, Id));
        (Easy, Medium, Hard) = entry.One("questions", it => (it.Category("easy", 20), it.Category("medium", 20), it.Category("hard", 20)));
        entry.Retire("number");
    }

    public int Id { get; }

    /// Its place on the journey, from 1.
    public int Order { get; }
    public string Name { get; }
    public string Country { get; }
    public string Airport { get; }
    public float Latitude { get; }
    public float Longitude { get; }
    public string Color { get; }
    public string Accent { get; }

    /// Its pin on the world map: first the longitude, last the latitude, in steps of sixty degrees.
    public IReadOnlyList<float> Map { get; }
    public int Difficulty { get; }
    public IReadOnlyList<string> Music { get; }
    public string Ambience { get; }
    public CityScene Scene { get; }
    public IReadOnlyList<Landmark> Landmarks { get; }

    /// In the order of their tiles on the board.
    public IReadOnlyList<Local> Locals { get; }
    public IReadOnlyList<Job> Jobs { get; }

    /// From common to legendary.
    public IReadOnlyList<Souvenir> Souvenirs { get; }
    public CardPack Pack { get; }
    public QuestionCategory Easy { get; }
    public QuestionCategory Medium { get; }
    public QuestionCategory Hard { get; }

    /// What belongs to a city carries the city in its number, so no two cities can ever claim the same one.
    internal static int Number(JsonEntry entry, int city, int kind) => entry.Unique("number", "no", city * 1000 + kind * 100 + entry.Whole("no", 1, 99));
}
