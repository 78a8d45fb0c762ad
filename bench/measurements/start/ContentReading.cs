using System.Diagnostics;
using System.Globalization;
using Wendlow.Content;

namespace Bench.Measurements;

/// Reading and checking the content files, without translations. The player waits for the first time, when nothing is compiled yet: measure it alone.
sealed class ContentReading : Measurement
{
    public override string Name => "content read";

    public override Costs Measure()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var times = new double[50];
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            GameContent.Load(GameContent.Folder);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times.Length;
        return new(times, bytes, "first=" + times[0].ToString("0.0", CultureInfo.InvariantCulture));
    }
}
