namespace Wendlow;

/// The products of one offer while it is for sale, and always the time without films that she has left.
public sealed class TrailmoorShopAdFreeOffersHUDController : OfferListController<TrailmoorShopAdFreeOffersHUDView>
{
    public OfferFeatureContent OfferFeatureContent { get; set; } = null!;

    /// Its balance is minutes.
    public ScriptableObjectItemConfig AdFreeSubscriptionItemConfig { get; set; } = null!;

    bool IsForSale => ActiveOffers.Any(active => active.Offer == OfferFeatureContent && active.Offer.CanPurchase);

    public override void InitView(TrailmoorShopAdFreeOffersHUDView view)
    {
        UnloadWhenDisabled(view);
        if (!IsEmpty())
            return;
        Init(Wallet.Economy, IsForSale ? OfferFeatureContent.GetProductItems() : []);
        view.Init(ShopItems, Economy, CityConfig);
        view.UpdateAdFreeState(Economy.AmountOf(AdFreeSubscriptionItemConfig), animated: false);
    }

    protected override async Task EndPurchase(bool success, BaseShopItemView itemView, IProductItem item)
    {
        await base.EndPurchase(success, itemView, item);
        if (View.Alive)
            View.UpdateAdFreeState(Economy.AmountOf(AdFreeSubscriptionItemConfig), animated: true);
    }
}
