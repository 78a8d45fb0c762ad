namespace Tallymar;

/// A balance that grows back over time, such as dice.
public class RechargableItemConfig : ScriptableObjectItemConfig, IRechargingItemConfig, IUpgradeableItemConfig
{
    int _upgradedAmount;

    public RechargableConfig Config { get; set; } = new();

    /// From the service; it replaces all of the game's own values.
    public RechargableConfig? OverriddenConfig { get; set; }

    public int DefaultMaxAmount => Current.MaxAmount;
    public int MaxAmount => Current.MaxAmount + _upgradedAmount;
    public int MinAmount => Current.MinAmount;
    public TimeSpan TimePerUnit => TimeSpan.FromMilliseconds(Math.Round(Current.MinutesPerUnit * 60_000d, MidpointRounding.AwayFromZero));
    public int UnitsPerGain => Current.UnitsPerGain;
    public bool CanOvercharge => Current.CanOvercharge;
    public bool DefaultToMax => Current.DefaultToMax;

    public override Type ItemTransactorType => typeof(RechargingUserDataItemTransactor);

    RechargableConfig Current => OverriddenConfig ?? Config;

    public override IEconomyItem Create(int amount) => new RechargingItem(amount, TypeName);

    public void SetUpgrade(int upgrade) => _upgradedAmount = upgrade;
}
