using System.Diagnostics;
using Wendlow;
using Wendlow.Content;

namespace Bench.Measurements;

/// The real game flies over the map to one city after the other. The times are those of the flights; `first` and `last` are the megabytes
/// of the process in the second city and in the last. Run it alone, or they include what other measurements have left.
sealed class TwelveCities : Measurement
{
    /// Nobody watches, and without a graphics card it would take an hour to draw every frame.
    const int FramesAPicture = 30;

    public override string Name => "twelve cities";

    public override Costs Measure()
    {
        if (Display.Missing() != null)
            return new([], 0);
        using var loop = new GameLoop();
        using var world = new HomeWorld(Path.Combine(Files.Data, "world"));
        using var display = new Display(Name, 540, 960, fitsScreen: false);
        loop.Interface.Fit(display.TakeSize()!.Value);
        loop.Drawing = () =>
        {
            if (loop.Frame % FramesAPicture == 0)
                display.Show(loop);
        };
        SeasonedTraveller.ComeHome(loop, world.Connect);
        var home = (HomeViewController)SeasonedTraveller.OnTop!;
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

    /// Until the board has stood in the open for some seconds. Whatever pops up is closed.
    static void Arrive(GameLoop loop, HomeViewController home, int cityId)
    {
        var since = loop.RealTime;
        loop.StepUntil(() =>
        {
            if (SeasonedTraveller.OnTop is not (HomeViewController or WorldMapViewController) && loop.Frame % 60 == 0)
                loop.Input.Strike(SeasonedTraveller.OnTop is ExperienceLevelUpViewController ? Key.Space : Key.Escape);
            if (SeasonedTraveller.OnTop != home || home.Board.CurrentCityConfig?.CityId != cityId)
                since = loop.RealTime;
            return loop.RealTime > since + 3;
        }, limit: 120, what: $"city {cityId}");
    }
}
