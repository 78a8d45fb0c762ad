namespace Wendlow;

/// Who paces the advertisements, and whether the player is spared them.
partial class WendlowManager
{
    static readonly PerRun<RewardedInterstitialsController?> Interstitials = new(() => null);
    static readonly PerRun<RechargableItemConfig?> AdFree = new(() => null);

    public static RewardedInterstitialsController RewardedInterstitialsController
    {
        get => Interstitials.Value ?? throw NotYet();
        set => Interstitials.Value = value;
    }

    /// Its balance is the minutes without advertisements that are left.
    public static RechargableItemConfig? AdFreeSubscriptionItemConfig
    {
        get => AdFree.Value;
        set => AdFree.Value = value;
    }

    static int AdFreeMinutes => AdFreeSubscriptionItemConfig?.TypeName.GetEconomyItem()?.Amount ?? 0;

    public static bool HasAdFree() => AdFreeMinutes > 0;

    public static DateTime GetAdFreeExpirationDate() => OlvixApi.AssumedBackendTime.AddMinutes(AdFreeMinutes);
}
