using System.Diagnostics;
using Wendlow;
using Wendlow.Content;

namespace Tests;

/// What a test runs as a process of its own, because it is going to kill it: `play FOLDER` plays ten times as fast as anybody could.
static class Program
{
    const float Speed = 10;

    static void Main(string[] arguments)
    {
        var folder = arguments[1];
        var service = Task.Run(() => Wendlow.Server.Service.Start(folder)).GetAwaiter().GetResult();
        using var loop = new GameLoop();
        Files.Data = Path.Combine(folder, "machine");
        loop.Run(() => Start(service.Connection));
        var steps = WendlowManager.UserDataManager.GetData<int>("steps");
        Console.WriteLine($"{WendlowUserDataManager.Data.CityQuestionsAnswered} {steps}");

        for (var clock = Stopwatch.StartNew(); ; Thread.Sleep(1))
        {
            loop.Step((float)clock.Elapsed.TotalSeconds * Speed);
            clock.Restart();
            WendlowUserDataManager.Data.CityQuestionsAnswered = ++steps;
            WendlowManager.UserDataManager.SetData(steps, "steps");
            Console.WriteLine(FormattableString.Invariant($"{loop.RealTime} {steps}"));
        }
    }

    static async Task Start(Connection connection)
    {
        await connection.InitPlayerData();
        WendlowManager.UserDataManager = new();
        await WendlowUserDataManager.Init(new WendlowDataManager(connection.ForContent()));
    }
}
