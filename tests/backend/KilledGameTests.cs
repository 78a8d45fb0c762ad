using System.Diagnostics;
using System.Globalization;
using Xunit.Abstractions;

namespace Tests.Backend;

/// Power cuts and crashes take the last moments, never the journey.
public class KilledGameTests(ITestOutputHelper output)
{
    /// So many seconds of play may be lost: the game looks at the document every half minute, and the way to the service takes a moment.
    const double Oldest = 32;

    /// The game is killed after this many milliseconds at the latest, in which she plays for minutes.
    /// They count from when she begins to play; in every fifth life, from the start of the process.
    const int LongestLife = 6000;

    /// How often the game is killed. For a longer test: `WENDLOW_KILLS=200 dotnet test --filter KilledGameTests`.
    static readonly int Kills = int.TryParse(Environment.GetEnvironmentVariable("WENDLOW_KILLS"), out var kills) ? kills : 3;

    /// What was in her purse at each save, by the save's number.
    readonly Dictionary<string, string> _saved = [];

    readonly List<string> _faults = [];
    double _played, _mostLost;

    [Fact]
    public async Task After_a_kill_the_document_is_whole_and_seconds_old_and_nothing_is_given_twice()
    {
        var folder = Directory.CreateTempSubdirectory("killed").FullName;
        for (var life = 0; life < Kills; life++)
            await Play(folder, life);
        output.WriteLine($"{Kills} kills, {_played:f0} seconds of play, {_saved.Count} saves, at most {_mostLost:f1} seconds lost.");
        Assert.True(_faults.Count == 0, string.Join("\n", _faults));
        Directory.Delete(folder, true);
    }

    async Task Play(string folder, int life)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, "play", folder, $"{life}"])
        {
            RedirectStandardOutput = true,
            // Otherwise the runtime puts a socket for debuggers into the temporary folder, and after a kill nobody removes it.
            Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
        })!;
        var (isDying, isKilled) = (false, false);
        if (life % 5 == 4)
            Kill();
        while (await game.StandardOutput.ReadLineAsync() is { } line)
            switch (line.Split(' ', 4))
            {
                case ["found", var save, var seconds, var purse]:
                    var lost = _played - Seconds(seconds);
                    _mostLost = Math.Max(_mostLost, lost);
                    if (lost > Oldest)
                        _faults.Add($"Life {life} lacks {lost} seconds.");
                    if (_saved.TryGetValue(save, out var saved) && saved != purse)
                        _faults.Add($"Life {life} has {purse} instead of {saved}.");
                    break;
                case ["saving", var save, _, var purse]:
                    _saved[save] = purse;
                    break;
                case ["playing", var seconds]:
                    _played = Seconds(seconds);
                    if (!isDying)
                        Kill();
                    break;
                default:
                    _faults.Add($"Life {life}: {line}");
                    break;
            }
        await game.WaitForExitAsync();
        if (!isKilled && game.ExitCode != 0)
            _faults.Add($"Life {life} ended by itself, with {game.ExitCode}.");

        void Kill()
        {
            isDying = true;
            Task.Delay(Random.Shared.Next(LongestLife)).ContinueWith(_ =>
            {
                isKilled = true;
                game.Kill();
            }, TaskScheduler.Default);
        }
    }

    static double Seconds(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
