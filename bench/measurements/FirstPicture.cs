using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Bench.Measurements;

/// From the start of the program to its first picture, as the program itself tells it in its log.
sealed partial class FirstPicture : Measurement
{
    const int Starts = 9;

    public override string Name => "start";

    public override Costs Measure() => new([.. Enumerable.Range(0, Starts).Select(_ => Start()).OfType<double>()], 0);

    [GeneratedRegex(@"first picture came after (\d+) ms")]
    private static partial Regex Told();

    /// None when there is no screen to start on.
    static double? Start()
    {
        var home = Directory.CreateTempSubdirectory("start-");
        using var program = Process.Start(Program(home.FullName))!;
        try
        {
            for (var wait = Stopwatch.StartNew(); wait.Elapsed.TotalSeconds < 20 && !program.HasExited; Thread.Sleep(50))
                foreach (var log in home.GetFiles("*.log", SearchOption.AllDirectories))
                    if (Told().Match(Read(log)) is { Success: true } told)
                        return double.Parse(told.Groups[1].Value, CultureInfo.InvariantCulture);
            return null;
        }
        finally
        {
            program.Kill(entireProcessTree: true);
            program.WaitForExit();
            home.Delete(recursive: true);
        }
    }

    /// With a data folder of its own, and a virtual screen where there is no real one.
    static ProcessStartInfo Program(string home)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Wendlow");
        var start = OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null
            ? new("xvfb-run", ["-a", program])
            : new ProcessStartInfo(program);
        start.Environment["XDG_DATA_HOME"] = home;
        start.RedirectStandardOutput = true;
        start.RedirectStandardError = true;
        return start;
    }

    static string Read(FileInfo log)
    {
        using var reader = new StreamReader(log.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
