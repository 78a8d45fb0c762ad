namespace Wendlow;

/// One level as a player sees it who works towards `CurrentIndex`. Levels count from 0 here, and from 1 for her.
public readonly record struct TierRewardCurrencyTuple(
    TierReward? TierReward, Economy Economy, TieredCurrencyItemConfig ItemConfig, int CurrentIndex, int TierIndex, bool MaxTierReached) : ITypedObject
{
    public string TypeName => ItemConfig.TypeName;
}
