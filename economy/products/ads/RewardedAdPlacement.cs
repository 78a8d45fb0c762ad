namespace Tallymar;

/// A price that is paid by watching an advertisement. Its balance is the views that are left; they all come back at once.
public class RewardedAdPlacement : ScriptableObjectItemConfig, IProductPriceItemFactory, IRechargingItemConfig
{
    AdPlacementConfig? _overriddenConfig;

    public AdPlacementConfig Config { get; set; } = new();
    public int RechargeTimeInMinutes { get; set; } = 24 * 60;

    /// When whoever offers the views gives them back, if that may be sooner.
    public DateTime? RenewedAt { get; set; }

    /// The service's settings count only when they name a placement.
    public bool Overridden => !string.IsNullOrEmpty(_overriddenConfig?.PlacementName);

    public int MaxAmount => Current.ViewsPerDay;
    public int MinAmount => 0;
    public TimeSpan TimePerUnit => TimeSpan.FromMinutes(RechargeTimeInMinutes);
    public int UnitsPerGain => MaxAmount;
    public bool CanOvercharge => false;
    public bool DefaultToMax => true;

    public override Type ItemTransactorType => typeof(RechargingUserDataItemTransactor);
    public Type ProductTransactorType => typeof(RewardedAdProductTransactor);

    AdPlacementConfig Current => Overridden ? _overriddenConfig! : Config;

    public override IEconomyItem Create(int amount) =>
        new RewardedAdPlacementItem(amount, TypeName, string.IsNullOrEmpty(Current.PlacementName) ? TypeName : Current.PlacementName);

    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => _overriddenConfig = Json.Read<AdPlacementConfig>(json);
}
