/*
 * Times 200 saves of a large document that nobody edits in between. The pages are filled once; the
 * saver is given one delegate that copies them into the document and writes it as text, and
 * another that stands for the sending. Measure then runs Save on the loop again and again and
 * averages the bytes allocated on this thread.
 */
using System.Diagnostics;
using Olvix;
using Wendlow;

namespace Bench.Measurements;

/// What the main thread pays each time the document of somebody who has seen all cities is looked at for changes.
sealed class DocumentLook : Measurement
{
    public override string Name => "document looked at";

    public override Costs Measure()
    {
        using var loop = new GameLoop();
        var document = new WendlowUserData();
        var pages = new SavePages(() => document, () => { });
        // 3000 items and, below, 200 people with three tiers each make the text long enough for
        // its writing to be felt.
        pages.SetData(new { Items = Enumerable.Range(0, 3000).Select(i => new { _typeName = $"collectible_{i}", _amount = i }) }, "currencies");
        pages.SetData(Enumerable.Range(0, 200).Select(i => new { _typeName = $"person_{i}", Tiers = new[] { 1, 2, 3 } }), "locals");
        var saver = new DocumentSaver(() =>
        {
            pages.CopyToDocument();
            // The pages must be copied first, or the text would lack what they hold.
            return DocumentText.Write(document);
        }, (_, _) => Task.FromResult(true));

        var before = GC.GetAllocatedBytesForCurrentThread();
        var times = new double[200];
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            loop.Run(saver.Save);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return new(times, (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times.Length);
    }
}
