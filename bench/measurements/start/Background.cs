using System.Diagnostics;

namespace Bench.Measurements;

/// What the home screen costs while the player works in another window: the processor's time in each of some seconds. 10 ms are one percent of a core.
sealed class Background : StartMeasurement
{
    const int Settling = 90, Seconds = 20;

    public override string Name => "background";

    public override Costs Measure() => new(Display.Missing() == null ? InNewHome(LookAway) : [], 0);

    static double[] LookAway(DirectoryInfo home)
    {
        var times = new double[Seconds];
        Visit(home, away: default);
        Start(home, "home screen", program =>
        {
            using var other = new Display("Another window", 300, 300, fitsScreen: false);
            Thread.Sleep(TimeSpan.FromSeconds(Settling));
            for (var i = 0; i < Seconds; i++)
            {
                var before = Work(program);
                Thread.Sleep(1000);
                times[i] = (Work(program) - before).TotalMilliseconds;
            }
        });
        return times;
    }

    static TimeSpan Work(Process program)
    {
        program.Refresh();
        return program.TotalProcessorTime;
    }
}
