using System.Diagnostics;
using System.Globalization;

namespace Tests.Backend;

/// Power cuts and crashes take the last moments, never the journey.
public class KilledGameTests
{
    /// Ten seconds and the next tick; played at ten times the speed, a busy machine needs a little more.
    const double Oldest = 14;

    const int Kills = 3;

    [Fact]
    public async Task After_a_kill_the_document_is_whole_and_seconds_old()
    {
        var folder = Directory.CreateTempSubdirectory("killed").FullName;
        var expected = 0;
        for (var i = 0; i <= Kills; i++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, "play", folder])
            {
                RedirectStandardOutput = true,
                // Debuggers would find doors in the temporary folder, which nobody closes after a kill.
                Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
            })!;
            var found = (await game.StandardOutput.ReadLineAsync())!.Split(' ').Select(int.Parse).ToArray();
            Assert.Equal(found[0], found[1]);
            Assert.InRange(found[0], expected, int.MaxValue);

            var life = Task.Delay(Random.Shared.Next(3000));
            _ = life.ContinueWith(_ => game.Kill(), TaskScheduler.Default);
            var steps = (await game.StandardOutput.ReadToEndAsync()).Split('\n').SkipLast(1).Select(it => it.Split(' ')).ToArray();
            if (steps.Length == 0)
                continue;
            var end = double.Parse(steps[^1][0], CultureInfo.InvariantCulture);
            var old = steps.LastOrDefault(it => double.Parse(it[0], CultureInfo.InvariantCulture) < end - Oldest);
            expected = Math.Max(found[0], old == null ? 0 : int.Parse(old[1]));
        }
        Directory.Delete(folder, true);
    }
}
