using System.Diagnostics;
using Newtonsoft.Json.Linq;
using Wendlow;
using Wendlow.Content;

namespace Bench.Measurements;

/// The real game flies over the map to one city after the other. The times are those of the flights; `first` and `last` are the megabytes
/// of the process in the second city and in the last. Run it alone, or they include what other measurements have left.
sealed class TwelveCities : Measurement
{
    /// Nobody watches, and without a graphics card it would take an hour to draw every frame.
    const int FramesAPicture = 30;

    static readonly string[] Tutorials = ["FirstRoll", "HelpLocals", "ShieldInfo", "Multiplier", "SpinWheel"];

    public override string Name => "twelve cities";

    static object? OnTop => Scene.First<FlowMain>()?.FlowStackHandle.FlowStack?.CurrentViewController;

    public override Costs Measure()
    {
        if (Display.Missing() != null)
            return new([], 0);
        using var loop = new GameLoop();
        using var world = new World(Path.Combine(Files.Data, "world"));
        using var display = new Display(Name, 540, 960, fitsScreen: false);
        loop.Interface.Fit(display.TakeSize()!.Value);
        loop.Situation = () => $"On top: {OnTop}.";
        loop.Drawing = () =>
        {
            if (loop.Frame % FramesAPicture == 0)
                display.Show(loop);
        };
        loop.Run(() => MakeTraveller(world));
        loop.Restart(() => FlowMain.Play(() =>
        {
            PrivacyChoice.Make(Purposes.All);
            return GameStart.Make(world.Connect);
        }));
        loop.StepUntil(() => OnTop is HomeViewController);
        var home = (HomeViewController)OnTop!;
        Arrive(loop, home, GameContent.Shipped.Cities[0].Id);

        List<double> times = [];
        List<long> megabytes = [];
        foreach (var city in WendlowManager.Cities.Skip(1))
        {
            var start = Stopwatch.GetTimestamp();
            home.QueueTravelToCity(city);
            Arrive(loop, home, city.CityId);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            megabytes.Add(Environment.WorkingSet >> 20);
        }
        loop.Stop();
        return new([.. times], 0, $"first={megabytes[0]}", $"last={megabytes[^1]}");
    }

    /// She is past the film and the tutorials, and may fly anywhere.
    static async Task MakeTraveller(World world)
    {
        await (await Game.Outside(world.Connect())).InitPlayerData();
        var document = WendlowUserDataManager.Data;
        document.SeenIntroVideo = true;
        document.PiggyBankOnboarding = true;
        document.WasFirstStart = false;
        document.CurrentCityId = GameContent.Shipped.Cities[0].Id;
        document.CurrentJourney.CompletedBoards = [.. GameContent.Shipped.Cities.Select(city => new BoardSaveData { BoardId = city.Id })];
        var seen = new OnboardingData { SeenOnboardings = [.. Tutorials.Select(name => name + ":10000")] };
        (document.Currencies ??= [])["Onboarding"] = JObject.FromObject(seen);
        await WendlowUserDataManager.SaveToBackend(true);
    }

    /// Until the board has stood in the open for some seconds. Whatever pops up is closed.
    static void Arrive(GameLoop loop, HomeViewController home, int cityId)
    {
        var since = loop.RealTime;
        loop.StepUntil(() =>
        {
            if (OnTop is not (HomeViewController or WorldMapViewController) && loop.Frame % 60 == 0)
                loop.Input.Strike(OnTop is ExperienceLevelUpViewController ? Key.Space : Key.Escape);
            if (OnTop != home || home.Board.CurrentCityConfig?.CityId != cityId)
                since = loop.RealTime;
            return loop.RealTime > since + 3;
        }, limit: 120, what: $"city {cityId}");
    }
}
