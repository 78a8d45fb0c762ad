namespace Wendlow;

/// The offer of a bank that fills with each throw of her lucky number. Every period begins with an empty one; the tiers go on.
public class PiggyBankFeature : OfferFeatureContent
{
    public int PurchaseMinAmount { get; set; }

    /// More is not paid.
    public int FilledAmount { get; set; }

    /// One of it for each coin.
    public IItemFactory CurrencyReward { get; set; } = null!;

    public IItemFactory CurrencyToCollect { get; set; } = null!;
    public IReadOnlyList<PiggyBankTier> Tiers { get; set; } = [];

    /// The last one is paid again and again.
    public PiggyBankTier? GetTierReward(int index) => index < 0 ? null : Tiers.ElementAtOrDefault(index) ?? Tiers.LastOrDefault();

    public override void Activate(IFeature feature)
    {
        base.Activate(feature);
        Empty();
    }

    public override void Deactivate(long timestamp)
    {
        base.Deactivate(timestamp);
        Empty();
    }

    /// Silently: no coin has fallen.
    void Empty()
    {
        Economy?.PauseItemUpdatedCallbacks(CurrencyToCollect);
        Economy?.UpdateItem(CurrencyToCollect.Create(0));
        Economy?.ResumeItemUpdatedCallbacks(CurrencyToCollect, withUpdate: false);
    }
}

/// What one opening brings besides the coins' worth. The numbers begin at 1.
public sealed record PiggyBankTier(int TierNumber, IReadOnlyList<CurrencyItem> Rewards);
