using Wendlow.Server;

namespace Bench.Measurements;

/// From the start of the program until a player can roll who was here a week ago. The other players catch up that week meanwhile.
sealed class FirstRoll : StartMeasurement
{
    const int Starts = 5;

    static readonly TimeSpan Away = TimeSpan.FromDays(7);

    public override string Name => "start to home";

    public override Costs Measure() => new([.. Enumerable.Range(0, Starts).Select(_ => InNewHome(ComeBack)).OfType<double>()], 0);

    static double? ComeBack(DirectoryInfo home)
    {
        Visit(Path.Combine(home.FullName, "Wendlow"));
        return Start(home, "home screen");
    }

    /// Plays until the home screen has opened, in a world whose clock stands a week back.
    static void Visit(string folder)
    {
        var service = Service.Start(Path.Combine(folder, "world"), new WorldClock { Offset = -Away }, others: new()).Result;
        using (var loop = new GameLoop())
        {
            Files.Data = folder;
            Files.Cache = Path.Combine(folder, "cache");
            Traveller.ComeHome(loop, () => Task.FromResult(service.Connection));
        }
        service.DisposeAsync().AsTask().Wait();
    }
}
