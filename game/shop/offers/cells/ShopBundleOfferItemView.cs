/*
 * Draws a product row with a header and a tinted background. The constructor prepares both, and
 * `SetFromVisualConfig` colours them when the product's visual config is a
 * `BannerOfferVisualConfig`.
 */
namespace Wendlow;

/// The cell of an offer, with the header and the colour that its product has as a banner.
public sealed class ShopBundleOfferItemView : ProductRow
{
    readonly BigHeaderText _bigHeaderText;

    public ShopBundleOfferItemView(EconomyAssets items) : this(items, new(size: 44) { Align = Align.Start })
    {
    }

    /// <summary>
    /// Takes the header as a parameter so that the same object can go to the base and into the
    /// field.
    /// </summary>
    ShopBundleOfferItemView(EconomyAssets items, BigHeaderText header) : base(items, onPaper: true, header)
    {
        _bigHeaderText = header;
        var background = new Image { Fit = Fit.Stretch, Solid = false, Alpha = 0.3f };
        ShopItemViewVisuals = items.BannerVisuals;
        Hint.Style = Hint.Style.In(Hues.Ink);
        // Appended to the base's features; `SetFromVisualConfig` looks it up with `First`, which
        // throws if it is missing.
        Features = [.. Features, new BackgroundItemViewFeature(background)];
        Ground.Add(new RoundedImage { Free = true, CornerRadius = Radii.Cell, Children = [background] }, 0);
    }

    protected override void SetFromVisualConfig(IEconomyItem item, IItemVisualConfig visualConfig)
    {
        base.SetFromVisualConfig(item, visualConfig);
        // Another kind of config leaves the header's graphic and the tint as they were.
        if (visualConfig is not BannerOfferVisualConfig banner)
            return;
        _bigHeaderText.SetGraphics(banner.BigHeaderGraphic);
        Features.OfType<BackgroundItemViewFeature>().First().Background.Tint = banner.BackgroundColor;
    }
}
