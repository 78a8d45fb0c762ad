/*
 * Times batches of economy calls among a chosen number of item types. Measure fills an economy,
 * lets the subclass prepare it, plays one batch to warm up and then times 200 more. The economy
 * reads its clock from `_now`, which Play moves on before each batch.
 */
using System.Diagnostics;
using Tallymar;

namespace Bench.Measurements;

/// Calls of the economy among so many item types. What one call costs must not depend on how many there are, unless it refills them all.
abstract class Balances(string what, int calls, int types) : Measurement
{
    const int Runs = 200;

    DateTime _now = new(2030, 5, 1);

    public override string Name => $"{calls} {what}, {types} types";

    /// <summary>
    /// The cap leaves room for the batches: 201 of 1000 single additions come to 201,000. A
    /// subclass may count on the names type_0 upwards.
    /// </summary>
    protected IReadOnlyList<RechargableItemConfig> Types { get; } =
        [.. Enumerable.Range(0, types)
            .Select(i => new RechargableItemConfig { TypeName = "type_" + i, Config = new() { MaxAmount = 1_000_000, DefaultToMax = false } })];

    /// <summary>
    /// Runs once, after Init and before the warming batch, so listeners added here are there for
    /// every call.
    /// </summary>
    protected virtual void Prepare(Economy economy) { }

    protected abstract void Call(Economy economy, int number);

    public override Costs Measure()
    {
        using var loop = new GameLoop();
        var economy = new Economy(() => _now);
        economy.Init(Types, [new RechargingUserDataItemTransactor()], []);
        Prepare(economy);
        Play(economy);
        var times = new double[Runs];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var run = 0; run < Runs; run++)
        {
            var start = Stopwatch.GetTimestamp();
            Play(economy);
            times[run] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return new(times, (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Runs);
    }

    void Play(Economy economy)
    {
        // Time stands still within a batch, so at most its first calls meet a clock that has
        // moved.
        _now = _now.AddMinutes(1);
        for (var i = 0; i < calls; i++)
            Call(economy, i);
    }
}
