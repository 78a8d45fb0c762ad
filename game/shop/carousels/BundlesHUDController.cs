namespace Wendlow;

/// A carousel of the shop's tab or of a popup. Of its fixed products those that belong to an offer are shown only while that is for sale.
public sealed class BundlesHUDController : OfferCarouselController, IShopCarousel
{
    const int LooksForContent = 3;

    public bool ShouldShowAllOffers { get; set; }

    /// A product that has a look for this place opens its offer's popup instead of being bought here.
    public ItemVisualsHandle? OfferPopupVisualConfig { get; set; }

    public FlowStackHandle? FlowStackHandle { get; set; }

    /// With it, what lies over the host can be tapped.
    public HUDController? HudController { get; set; }

    /// A product that stands for the travel pass, and is shown only while a better track can be had.
    public (ProductBundleItemConfig Product, TravelPassEventContent Pass)? PassBanner { get; set; }

    protected override string SoldOutLog => "Offer can't be purchased more... refresh";

    /// Each fixed product that an offer sells now, or what an override has put in its place, with that offer, in the order of the fixed ones.
    IEnumerable<(FeatureContentTuple Offer, IItemFactory Product)> OnSale =>
        from active in ActiveOffers.OrderBy(it => PlaceOf(it.Offer))
        where active.Tuple.Feature?.GetConditionsEvaluation() == true && active.Offer.CanPurchase
        from sold in active.Offer.GetItemFactories().Index()
        where IsFixed(sold.Item) || IsFixed(active.Offer.OfferItems.ElementAtOrDefault(sold.Index)) && HasLook(sold.Item, BannerOffersVisualConfig)
        select (active.Tuple, (IItemFactory)sold.Item);

    public override void InitView(BannerOffersHUDView view)
    {
        IEnumerable<IItemFactory> products =
        [
            .. FixedProducts.Where(product => !BelongsToAnOffer(product.TypeName)),
            .. OnSale.Select(sale => sale.Product),
            .. PassBanner is var (passProduct, pass) && PassBannerOfferItemView.IsWanted(pass) ? [passProduct] : Array.Empty<IItemFactory>(),
            .. ShouldShowAllOffers ? BannerProducts : [],
        ];
        Refresh();
        Gather(products.DistinctBy(product => product.TypeName));
        view.Init(ShopItems, Economy, WendlowUserDataManager.GetCurrentCityConfig());
        if (FlowStackHandle == null)
            return;
        foreach (var banner in view.ShopItemCells.GetItemViews().OfType<BannerOfferItemView>())
            banner.SetFlowStackHandle(FlowStackHandle);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        HudController?.AddActions(stack, containingController, actions, token);
        base.AddActions(stack, containingController, actions, token);
    }

    /// An offer stands here once for each of the fixed products that it sells.
    public List<FeatureContentTuple> GetShopOffers() => [.. OnSale.Select(sale => sale.Offer)];

    /// What comes and goes in this carousel, without the banners that `ShouldShowAllOffers` adds.
    public List<FeatureContentTuple> GetContents() =>
        PassBanner is var (_, pass) && PassBannerOfferItemView.IsWanted(pass) ? [.. GetShopOffers(), new(pass, pass)] : GetShopOffers();

    /// Marks the offers that stand here as seen.
    public void Refresh()
    {
        foreach (var offer in GetShopOffers())
            OfferFeatureController!.MarkOfferSeen(offer.TypeName!);
    }

    public void EnsureCarouselReady() => EnsureCarouselReadyAsync().Forget();

    public async Task EnsureCarouselReadyAsync()
    {
        for (var look = 0; look < LooksForContent && View.IsAlive(); look++)
        {
            View.PrepareCarouselAfterContent();
            if (View.ShopItemCells.GetItemViews().Count > 0)
            {
                if (View.Strip.Content.Children.Count != View.Strip.PageCount)
                    View.UpdateCarousel(reset: true);
                return;
            }
            await Game.NextFrame(Game.RunToken);
        }
        if (!View.IsAlive())
            return;
        View.PrepareCarouselAfterContent();
        View.UpdateCarousel(reset: true);
    }

    protected override async Task OnCellClicked(BaseShopItemView cell, CancellationToken token)
    {
        if (OfferWithPopup(cell.TypeName) is not { } offer || FlowStackHandle?.FlowStack is not { } stack)
        {
            await base.OnCellClicked(cell, token);
            return;
        }
        await stack.PushOffer(offer);
        if (!View.IsAlive())
            return;
        InitView(View);
        EnsureCarouselReady();
    }

    protected override async Task EndPurchase(bool success, BaseShopItemView itemView, IProductItem item)
    {
        await base.EndPurchase(success, itemView, item);
        await Game.NextFrame(Game.RunToken);
    }

    /// That of its first fixed product.
    int PlaceOf(OfferFeatureContent offer) => FixedProducts.TakeWhile(product => !offer.Owns(product.TypeName)).Count();

    bool IsFixed(IItemFactory? product) => FixedProducts.Any(it => it.TypeName == product?.TypeName);

    FeatureContentTuple? OfferWithPopup(string typeName) => HasLook(Economy.GetFactory(typeName), OfferPopupVisualConfig)
        ? OfferFeatureController?.GetUnlockedFeatures().Where(tuple => (tuple.FeatureContent as OfferFeatureContent)?.Sells(typeName) == true)
            .Cast<FeatureContentTuple?>().FirstOrDefault()
        : null;
}
