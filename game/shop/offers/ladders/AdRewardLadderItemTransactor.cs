namespace Wendlow;

/// Keeps the films that were watched for a ladder. Paying with them takes none away.
public sealed class AdRewardLadderItemTransactor : CappedItemTransactor<TieredCurrencyItem>
{
    public override void Remove(IEconomyItem item) { }
}
