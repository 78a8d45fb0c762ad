using System.Text.Json.Nodes;
using Wendlow.Content;
using Wendlow.Server;

namespace Bench.Measurements;

/// From the start of the program until a player who has been here before can roll.
sealed class FirstRoll : StartMeasurement
{
    const int Starts = 5;

    /// The first start stays until the world is made and the player stored.
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(10);

    public override string Name => "start to home";

    public override Costs Measure() => InNewHome(home =>
    {
        // Nobody is here to answer the consent sheet or to choose a face.
        var preferences = home.CreateSubdirectory(Path.Combine("Wendlow", "preferences"));
        File.WriteAllText(Path.Combine(preferences.FullName, "device.json"), """{ "RefusedPurposes": 0 }""");
        if (Start(home, "first picture", Settling) == null)
            return new([], 0);
        SkipArrival(home);
        return new Costs([.. Enumerable.Range(0, Starts).Select(_ => Start(home, "home screen")).OfType<double>()], 0);
    });

    static void SkipArrival(DirectoryInfo home)
    {
        var log = File.ReadAllText(home.GetFiles("*.log", SearchOption.AllDirectories).Single().FullName);
        var id = log.Split("Player ID: ")[1].Split()[0];
        using var documents = new Documents(home.GetFiles("world.db", SearchOption.AllDirectories).Single().FullName);
        var player = documents.Get("player", id)!;
        player["WasFirstStart"] = false;
        player["SeenIntroVideo"] = true;
        player["CurrentJourney"] = JsonNode.Parse($$"""{ "CompletedBoards": [{ "BoardId": {{GameContent.Shipped.Cities[0].Id}} }] }""");
        player["Currencies"] = JsonNode.Parse("""{ "Onboarding": { "SeenOnboardings": ["FirstRoll:10000"] } }""");
        documents.Put("player", id, player);
    }
}
