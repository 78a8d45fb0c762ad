namespace Wendlow;

/// Base of the carousels that show fixed products together with those of the offers that run.
public abstract class OfferCarouselController : OfferListController<BannerOffersHUDView>
{
    public IReadOnlyList<ProductBundleItemConfig?> BannerBundleProducts { get; set; } = [];

    /// A product can be a banner when it has a look for this place.
    public ItemVisualsHandle? BannerOffersVisualConfig { get; set; }

    public bool ShuffleItems { get; set; }

    protected IEnumerable<ProductBundleItemConfig> FixedProducts => BannerBundleProducts.OfType<ProductBundleItemConfig>();

    protected IEnumerable<IItemFactory> BannerProducts =>
        from active in ActiveOffers
        where active.Offer is { CanPurchase: true, ShowAsBanner: true }
        from product in active.Offer.GetItemFactories()
        where HasLook(product, BannerOffersVisualConfig)
        select product;

    IEnumerable<OfferFeatureContent> ScheduledOffers =>
        (OfferFeatureController?.GetAllFeatures() ?? []).Select(tuple => tuple.FeatureContent).OfType<OfferFeatureContent>();

    public void Shuffle<T>(IList<T> list) => Game.Chance.Shuffle(list);

    protected static bool HasLook(IItemFactory? product, ItemVisualsHandle? place) =>
        place != null && (product as IItemVisualConfigProvider)?.ItemVisualConfigs.Any(look => look.ContextName == place.Name) == true;

    protected bool BelongsToAnOffer(string typeName) => ScheduledOffers.Any(offer => offer.Owns(typeName));

    protected bool HasEnded(string typeName) =>
        BelongsToAnOffer(typeName) && !ActiveOffers.Any(it => it.Offer.CanPurchase && it.Offer.Sells(typeName));

    protected void Gather(IEnumerable<IItemFactory> products)
    {
        Init(Wallet.Economy, [.. products.Select(product => product.Create(1))]);
        if (ShuffleItems)
            Shuffle(ShopItems);
    }

    /// A banner may outlast its offer. It sells no more then, since no cap would count it, and says so.
    protected override Task OnCellClicked(BaseShopItemView cell, CancellationToken token)
    {
        if (!HasEnded(cell.TypeName))
            return base.OnCellClicked(cell, token);
        SayThatItHasEnded(cell.Box.Center).Forget();
        return Task.CompletedTask;
    }

    /// The words stand by themselves, since the host may drop the banner in the next moment.
    static async Task SayThatItHasEnded(Vector2 place)
    {
        var spot = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Offset = place });
        spot.LayoutNow();
        spot.Explain(Terms.Get("Offer/Ended"));
        await Game.Seconds(3, Game.RunToken);
        spot.Destroy();
    }
}
