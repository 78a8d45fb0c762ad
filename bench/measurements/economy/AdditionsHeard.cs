/*
 * Adds the same single item again and again while twenty callbacks sum up the changes, among 50
 * types or 2000.
 */
using Tallymar;

namespace Bench.Measurements;

/// Additions, with twenty who listen.
abstract class AdditionsHeard(int types) : Balances("additions heard by 20", 1000, types)
{
    readonly IEconomyItem _one = new RechargingItem(1, "type_7");
    long _heard;

    protected override void Prepare(Economy economy)
    {
        for (var i = 0; i < 20; i++)
            economy.RegisterItemUpdatedCallback((_, _, change) => _heard += change);
    }

    protected override void Call(Economy economy, int number) => economy.AddItem(_one);
}

/// <summary>
/// The sizes are classes without constructor arguments because Measurement.All creates what it
/// finds that way.
/// </summary>
sealed class FewAdditionsHeard() : AdditionsHeard(50);

sealed class ManyAdditionsHeard() : AdditionsHeard(2000);
