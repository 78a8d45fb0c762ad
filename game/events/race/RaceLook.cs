namespace Wendlow;

/// What tells one race from the other. `Texts` stands before the keys of its texts; a vehicle whose picture faces left is mirrored.
public sealed record RaceLook(string Texts, string Vehicle, float VehicleSize, bool Mirrored, SKColor Track, string Landmark)
{
    public static readonly RaceLook Road =
        new("Race", "racing-car", VehicleSize: 128, Mirrored: true, Hues.Quiet, "deciduous-tree") { Sign = "chequered-flag" };

    public static readonly RaceLook Water = new("CrewBattle", "sailboat", VehicleSize: 84, Mirrored: false, Hues.Info, "desert-island");

    /// On its button, where a detailed vehicle would be a smudge.
    public string Sign { get; private init; } = Vehicle;

    public EventScenery Poster()
    {
        var scenery = new EventScenery(Track, groundHeight: 170) { Height = 440, Dashes = SKColors.White };
        scenery.Put("cloud", 0.52f, 310, 110);
        scenery.Put(Landmark, 0.18f, 155, 240);
        scenery.Put("chequered-flag", 0.88f, 150, 190);
        scenery.Put(Vehicle, 0.46f, 105, 190, Mirrored);
        scenery.Put(Vehicle, 0.2f, 30, 200, Mirrored);
        scenery.Put(Vehicle, 0.7f, 20, 260, Mirrored);
        return scenery;
    }
}
