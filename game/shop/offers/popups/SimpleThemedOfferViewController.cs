namespace Wendlow;

/// Sells an offer in the dress that the offer brings.
public class SimpleThemedOfferViewController : OfferShopViewController
{
    public override void InitView(ShopView view)
    {
        base.InitView(view);
        // The one of this class, which also puts on the dress.
        if (view is SimpleThemedShopView themed && OfferFeatureContent is { } offer)
            themed.Init(Feature, offer);
    }
}
