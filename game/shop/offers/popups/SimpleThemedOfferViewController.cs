namespace Wendlow;

/// Sells an offer in the dress that the offer brings.
public class SimpleThemedOfferViewController : OfferShopViewController
{
    public override void InitView(ShopView view)
    {
        base.InitView(view);
        // The base class has called only the `Init` of its own view; this one also puts on the dress.
        if (view is SimpleThemedShopView themed && OfferFeatureContent is { } offer)
            themed.Init(Feature, offer);
    }
}
