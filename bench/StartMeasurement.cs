using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Wendlow.Server;

namespace Bench;

/// Starts the real program, and reads from its log how long something took.
abstract class StartMeasurement : Measurement
{
    /// Plays until the home screen has opened, in a world whose clock stands `away` back.
    protected static void Visit(DirectoryInfo home, TimeSpan away)
    {
        var folder = Path.Combine(home.FullName, "Wendlow");
        var service = Service.Start(Path.Combine(folder, "world"), new WorldClock { Offset = -away }, others: new()).Result;
        using (var loop = new GameLoop())
        {
            Files.Data = folder;
            Files.Cache = Path.Combine(folder, "cache");
            SeasonedTraveller.ComeHome(loop, () => Task.FromResult(service.Connection));
        }
        service.DisposeAsync().AsTask().Wait();
    }

    /// The milliseconds of "`what` came after … ms". None when there is no screen to start on. The program keeps its data in `home`, and goes on
    /// until `then` has ended.
    protected static double? Start(DirectoryInfo home, string what, Action<Process>? then = null)
    {
        foreach (var old in Logs(home))
            old.Delete();
        using var program = Process.Start(Program(home.FullName))!;
        try
        {
            for (var wait = Stopwatch.StartNew(); wait.Elapsed.TotalSeconds < 90 && !program.HasExited; Thread.Sleep(50))
                foreach (var log in Logs(home))
                    if (Regex.Match(Read(log), what + @" came after (\d+) ms") is { Success: true } told)
                    {
                        then?.Invoke(program);
                        return double.Parse(told.Groups[1].Value, CultureInfo.InvariantCulture);
                    }
            return null;
        }
        finally
        {
            program.Kill(entireProcessTree: true);
            program.WaitForExit();
        }
    }

    protected static T InNewHome<T>(Func<DirectoryInfo, T> work)
    {
        var home = Directory.CreateTempSubdirectory("start-");
        try
        {
            return work(home);
        }
        finally
        {
            home.Delete(recursive: true);
        }
    }

    static FileInfo[] Logs(DirectoryInfo home) => home.GetFiles("*.log", SearchOption.AllDirectories);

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
