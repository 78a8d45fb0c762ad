namespace Wendlow;

/// The products of one offer, whether it runs or not, with the time without films that she has left.
public sealed class TrailmoorShopAdFreeOffersHUDController : OfferListController<TrailmoorShopAdFreeOffersHUDView>
{
    public OfferFeatureContent OfferFeatureContent { get; set; } = null!;

    /// Its balance is minutes.
    public ScriptableObjectItemConfig AdFreeSubscriptionItemConfig { get; set; } = null!;

    public override void InitView(TrailmoorShopAdFreeOffersHUDView view)
    {
        UnloadWhenDisabled(view);
        if (!IsEmpty())
            return;
        Init(Wallet.Economy, OfferFeatureContent.GetProductItems());
        view.UpdateAdFreeState(Economy.AmountOf(AdFreeSubscriptionItemConfig), animated: false);
        view.Init(ShopItemViews, Economy, CityConfig);
    }

    protected override async Task EndPurchase(bool success, BaseShopItemView itemView, IProductItem item)
    {
        await base.EndPurchase(success, itemView, item);
        if (View.Alive)
            View.UpdateAdFreeState(Economy.AmountOf(AdFreeSubscriptionItemConfig), animated: true);
    }
}
