/*
 * Adds a countdown to the themed popup's body and sets it on `Init` from the minutes that the
 * economy holds of the ad-free item.
 */
namespace Wendlow;

/// A themed popup that also says how long she is still free of films.
public sealed class AdFreeThemedShopView : SimpleThemedShopView
{
    readonly IItemFactory _adFreeItemConfig;
    readonly TimerText _adFreeTimer = new() { I2Term = "Offer/AdFreeLeft", Style = Fonts.Label, Align = Align.Center };

    public AdFreeThemedShopView(ItemVisualsHandle cells, IItemFactory adFreeItemConfig) : base(cells)
    {
        _adFreeItemConfig = adFreeItemConfig;
        Body.Add(_adFreeTimer);
    }

    public override void Init(IFeature? feature, OfferFeatureContent offerFeatureContent)
    {
        base.Init(feature, offerFeatureContent);
        var minutes = Wallet.Economy.AmountOf(_adFreeItemConfig);
        // With 0 minutes the timer is hidden and not started; with 90 it ends an hour and a half
        // after the assumed backend time.
        _adFreeTimer.Active = minutes >= 1;
        if (_adFreeTimer.Active)
            _adFreeTimer.Init(OlvixApi.AssumedBackendTime.AddMinutes(minutes));
    }
}
