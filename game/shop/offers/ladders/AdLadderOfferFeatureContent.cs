namespace Wendlow;

/// Rewards for the films watched in a period. The balance counts the films, and the price of a step is how many it needs.
public sealed class AdLadderOfferFeatureContent : FilmOfferFeatureContent
{
    /// Costs a film, and gives one of this type.
    public ProductBundleItemConfig AdWatchItem { get; set; } = null!;

    public override string OfferTypeTrackingId => "AdLadder";
    public override Type ItemTransactorType => typeof(AdRewardLadderItemTransactor);

    /// At the cap her steps can still be claimed.
    public override bool SellsInPopup => true;

    public override IEconomyItem Create(int amount) => new TieredCurrencyItem(GetItemFactories().Count(), amount, TypeName, perTierClaim: true);
}
