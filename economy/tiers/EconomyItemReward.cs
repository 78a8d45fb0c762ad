namespace Tallymar;

/// One item among the rewards of a goal.
public sealed class EconomyItemReward(ScriptableObjectItemConfig itemConfig, int amount = 1, int upgradeNumber = 1)
{
    public ScriptableObjectItemConfig ItemConfig { get; set; } = itemConfig;
    public int Amount { get; set; } = amount;

    /// Which of the levels that bring this type it is, if the service has said so. Below the type's `MaxAmount` later levels bring more, and views say so.
    public int UpgradeNumber { get; set; } = upgradeNumber;

    public IEconomyItem EconomyItem() => ItemConfig.Create(Amount);

    public EconomyItemReward Clone() => new(ItemConfig, Amount, UpgradeNumber);
}
