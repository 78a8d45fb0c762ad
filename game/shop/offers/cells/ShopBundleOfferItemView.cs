namespace Wendlow;

/// The cell of an offer. A product that has the look of a banner gets its header and its colour.
public sealed class ShopBundleOfferItemView : ProductRow
{
    readonly BigHeaderText _bigHeaderText = new(Terms.Get("Offer/Ribbon"), size: 44) { Active = false };

    public ShopBundleOfferItemView(EconomyAssets places) : base(places, onPaper: true) => Texts.Add(_bigHeaderText, 0);

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig)
    {
        base.SetFromVisualConfig(item, visualConfig);
        _bigHeaderText.Active = visualConfig is BannerOfferVisualConfig;
        if (visualConfig is not BannerOfferVisualConfig banner)
            return;
        _bigHeaderText.SetGraphics(banner.BigHeaderGraphic);
        Features.OfType<BackgroundItemViewFeature>().FirstOrDefault()?.Background.Tint = banner.BackgroundColor;
    }
}
