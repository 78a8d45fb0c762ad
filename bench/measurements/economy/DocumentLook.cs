/*
 * Times 200 saves of a document made large on purpose: the economy first gets one of every city
 * item and avatar cosmetic that has a transactor type. All rounds share one DocumentSaver, which
 * takes its text from Text() and whose two callbacks return finished tasks, so no storage is
 * timed.
 */
using System.Diagnostics;
using Wendlow;
using Wendlow.Content;

namespace Bench.Measurements;

/// What the main thread pays each time the document of somebody who has everything of all cities is looked at, and has changed.
sealed class DocumentLook : Measurement
{
    public override string Name => "document looked at";

    public override Costs Measure()
    {
        using var loop = new GameLoop();
        var assets = new Assets();
        Gallery.Journey.Begin(GameContent.Shipped.Cities[^1], assets: assets);
        var economy = Wallet.Economy;
        var types = WendlowManager.Cities.SelectMany(city => city.ItemConfigs);
        foreach (var type in types.Concat(assets.Cosmetics.Avatars.CosmeticItems).Where(it => it.ItemTransactorType != null))
            economy.AddItem(type.Create(1));
        var saver = new DocumentSaver(Text, (_, _) => Task.CompletedTask, _ => Task.FromResult(false));

        var before = GC.GetAllocatedBytesForCurrentThread();
        var times = new double[200];
        for (var i = 0; i < times.Length; i++)
        {
            // Added before the clock starts, so its time is left out. Its allocations still count,
            // since the byte counter spans the whole loop.
            economy.AddItem(assets.Items.Cash.Create(1));
            var start = Stopwatch.GetTimestamp();
            loop.Run(saver.Save);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // Arguments are evaluated from left to right, so the bytes are read before this last
        // Text() call can add to them.
        return new(times, (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times.Length, $"kilobytes={Text().Length / 1024}");
    }

    static string Text()
    {
        WendlowUserDataManager.CurrentPages();
        return DocumentText.Write(WendlowUserDataManager.Data);
    }
}
