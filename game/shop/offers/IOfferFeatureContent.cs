namespace Wendlow;

/// What an offer sells while its period runs.
public interface IOfferFeatureContent : IFeatureContent
{
    /// What the statistics call offers of this kind.
    string OfferTypeTrackingId { get; }

    bool CanPurchase { get; }

    /// Whether it also stands in carousels that do not name its products.
    bool ShowAsBanner { get; }

    List<IEconomyItem> GetProductItems();
    BaseViewController? GetViewController();
    void Init(Economy economy);
}
