/*
 * Times HTTP requests that several loops send side by side. Measure sends numbers 0 to 1999 to
 * warm up and drops their times, then sends 2000 to 17999 for the result. A subclass makes the
 * message for a number.
 */
using System.Diagnostics;

namespace Bench;

/// Asks the busy world the same kind of thing again and again, from several games at once.
abstract class RequestMeasurement : Measurement
{
    const int Games = 8, Warming = 2000, Requests = 16000;

    /// Made before the clock runs: packing and signing is the game's work.
    public abstract HttpRequestMessage Request(int number);

    public override Costs Measure()
    {
        using var http = new HttpClient();
        Send(http, 0, Warming);
        // Counts the whole process, as the loops run on pool threads. Making the requests happens
        // inside Send, so its bytes are included.
        var bytes = GC.GetTotalAllocatedBytes(true);
        var (times, all) = Send(http, Warming, Requests);
        // p99 is read by position, so the times must be in order: 16000 * 99 / 100 is index 15840.
        Array.Sort(times);
        return new(times, (GC.GetTotalAllocatedBytes(true) - bytes) / (double)Requests,
            $"requests/s={Requests / all.TotalSeconds:0}", FormattableString.Invariant($"p99={times[Requests * 99 / 100]:0.000}"));
    }

    (double[] Times, TimeSpan All) Send(HttpClient http, int first, int amount)
    {
        // ToArray makes the messages now; left lazy, they would be made on the clock.
        var requests = Enumerable.Range(first, amount).Select(Request).ToArray();
        var times = new double[amount];
        var start = Stopwatch.GetTimestamp();
        Task.WaitAll(Enumerable.Range(0, Games).Select(game => Task.Run(async () =>
        {
            // Loop 3 takes 3, 11, 19 and so on. No two loops share a slot of `times`, so no lock
            // is needed.
            for (var i = game; i < amount; i += Games)
            {
                var sent = Stopwatch.GetTimestamp();
                using var answer = await http.SendAsync(requests[i]);
                await answer.Content.ReadAsByteArrayAsync();
                times[i] = Stopwatch.GetElapsedTime(sent).TotalMilliseconds;
            }
        })));
        return (times, Stopwatch.GetElapsedTime(start));
    }
}
