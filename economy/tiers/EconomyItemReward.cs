namespace Tallymar;

/// One item among the rewards of a goal. The upgrade number tells which step of a growing item it is.
public sealed record EconomyItemReward(ScriptableObjectItemConfig ItemConfig, int Amount = 1, int UpgradeNumber = 1)
{
    public IEconomyItem EconomyItem() => ItemConfig.Create(Amount);
}
