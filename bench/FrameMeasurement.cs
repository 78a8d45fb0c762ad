using System.Diagnostics;

namespace Bench;

/// Plays frames of an interface and draws them, as large as a whole screen, with the processor alone.
abstract class FrameMeasurement : Measurement
{
    const int Warming = 120, Frames = 600;

    protected abstract Node2D Build();

    /// What the player does before this frame.
    protected virtual void Before(int frame, GameLoop loop) { }

    public override Costs Measure()
    {
        using var loop = new GameLoop();
        using var surface = SKSurface.Create(new SKImageInfo(1080, 1920));
        loop.Drawing = () => loop.DrawInterface(surface.Canvas);
        Scene.Current.Add(Build());
        for (var i = 0; i < Warming; i++)
            Play(i, loop);
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Play(Warming + i, loop);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return new(times, (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames);
    }

    void Play(int frame, GameLoop loop)
    {
        Before(frame, loop);
        loop.Step();
    }
}
