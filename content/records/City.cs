namespace Wendlow.Content;

/// One city with all that belongs to it: who lives there, what stands there and what can be brought home.
public sealed class City
{
    internal City(Row row, IReadOnlyList<int> helpSteps)
    {
        Id = row.Unique("number", "id", row.Whole("id", 1, 999));
        Order = row.Unique("order", "order", row.Whole("order", 1, 999));
        Name = row.Text("name");
        Country = row.Country("country");
        Airport = row.Text("airport", 3);
        Latitude = row.Number("latitude", -90, 90);
        Longitude = row.Number("longitude", -180, 180);
        Color = row.Color("color");
        Accent = row.Color("accent");
        Map = row.Numbers("map", 3, -10, 10);
        Difficulty = row.Whole("difficulty", 1, 4);
        Music = row.Sounds("music", 1);
        Ambience = row.Sound("ambience");
        Scene = row.One("scene", it => new CityScene(it));
        var first = Order == 1;
        var landmarks = first ? 2 : 3;
        Landmarks = row.Many("landmarks", it => new Landmark(it, Id), landmarks, landmarks);
        Locals = row.Many("locals", it => new Local(it, Id, helpSteps[first ? 0 : 1]), 5, 5);
        Jobs = row.Many("jobs", it => new Job(it, Id), 1, 9);
        Souvenirs = row.Many("souvenirs", it => new Souvenir(it, Id), 5, 5);
        Pack = row.One("pack", it => new CardPack(it, Id));
        (Easy, Medium, Hard) = row.One("questions", it => (it.Category("easy", 20), it.Category("medium", 20), it.Category("hard", 20)));
        row.Retire("number");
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

    /// x, y and z of its pin on the world map.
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
    internal static int Number(Row row, int city, int kind) => row.Unique("number", "no", city * 1000 + kind * 100 + row.Whole("no", 1, 99));
}
