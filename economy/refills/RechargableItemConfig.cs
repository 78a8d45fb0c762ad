namespace Tallymar;

/// A balance that grows back over time, such as dice.
public class RechargableItemConfig : ScriptableObjectItemConfig, IRechargingItemConfig, IUpgradeableItemConfig
{
    RechargableConfig? _overriddenConfig;
    int _upgradedAmount;

    public RechargableConfig Config { get; set; } = new();

    public int DefaultMaxAmount => Current.MaxAmount;
    public int MaxAmount => Current.MaxAmount + _upgradedAmount;
    public int MinAmount => Current.MinAmount;
    public TimeSpan TimePerUnit => Current.TimePerUnit;
    public int UnitsPerGain => Current.UnitsPerGain;
    public bool CanOvercharge => Current.CanOvercharge;
    public bool DefaultToMax => Current.DefaultToMax;

    public override Type ItemTransactorType => typeof(RechargingUserDataItemTransactor);

    RechargableConfig Current => _overriddenConfig ?? Config;

    public override IEconomyItem Create(int amount) => new RechargingItem(amount, TypeName);

    /// `json` is a whole `RechargableConfig`: what it leaves out has the usual value, not the one of this type.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => SetOverrideConfig(Json.Read<RechargableConfig>(json));

    /// Counts instead of all of the game's own values; null gives those back.
    public void SetOverrideConfig(RechargableConfig? config) => _overriddenConfig = config;

    /// What grew before a change of the limit still had the old one. A balance that has moved since then is not touched.
    public void GrowUntil(DateTime change, ITimeRechargingEconomyItem balance)
    {
        if (balance.Timestamp < change.Ticks && this.CatchUp(balance, change.Ticks) is > 0 and var steps)
            this.Recharge(balance, steps, MinAmount);
    }

    public void SetUpgrade(int upgrade) => _upgradedAmount = upgrade;
}
