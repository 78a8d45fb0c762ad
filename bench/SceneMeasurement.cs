using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// Draws a scene in a real window. Without a display there is nothing to measure.
abstract class SceneMeasurement(int width, int height) : Measurement
{
    /// Longer than a scene may take to come to rest.
    const int Warming = 60, Frames = 100;

    /// What happens before this frame. Usually the whole picture is drawn anew.
    protected virtual void Before(int frame, GameLoop loop) => loop.Stage.Changed = true;

    public override Costs Measure()
    {
        if (Display.Missing() != null)
            return new([], 0);
        using var loop = new GameLoop();
        using var display = new Display(Name, width, height, fitsScreen: false);
        loop.Drawing = () => display.Show(loop);
        loop.Interface.Fit(display.TakeSize()!.Value);
        loop.Run(Build);
        var process = Process.GetCurrentProcess();
        var times = new double[Frames];
        var bytesBefore = 0L;
        var workBefore = TimeSpan.Zero;
        for (var i = -Warming; i < Frames; i++)
        {
            if (i == 0)
            {
                bytesBefore = GC.GetAllocatedBytesForCurrentThread();
                workBefore = process.TotalProcessorTime;
            }
            var start = Stopwatch.GetTimestamp();
            Before(i, loop);
            loop.Step();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - bytesBefore) / (double)Frames;
        process.Refresh();
        var (calls, triangles) = display.Costs;
        var processor = (process.TotalProcessorTime - workBefore).TotalMilliseconds / Frames;
        return new(times, bytes, $"calls={calls}", $"triangles={triangles}", "processor=" + processor.ToString("0", CultureInfo.InvariantCulture));
    }

    protected abstract Task Build();
}
