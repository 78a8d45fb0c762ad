namespace Wendlow;

partial class Assets
{
    public CarouselAssets Carousels => field ??= new(_catalogue, this);
}

/// The strips of banners, and how products look in them. Each host needs a carousel of its own.
public sealed class CarouselAssets(Catalogue assets, Assets all)
{
    /// The strip would cut off the shadows below.
    static readonly Edges TileMargins = new(Gaps.XS, 0, Gaps.XS, Gaps.M);

    /// What has a look here is sold in its offer's popup only.
    public ItemVisualsHandle OpensPopupVisuals => assets.Place("OpensPopup");

    public ItemVisualsHandle SlimBannerVisuals => assets.Place("SlimBanner");

    /// The dice on the first page of the shop's tab.
    public BundlesHUDController ShopBundles => Bundles(nameof(ShopBundles), () =>
    [
        Banner(Products.SmallDiceProduct, Hues.Common, () => new ProductTile(Items, Hues.Common, heap: 1, TileMargins)),
        Banner(Products.MediumDiceProduct, Hues.Rare, () => new ProductTile(Items, Hues.Rare, heap: 2, TileMargins)),
        Banner(Products.LargeDiceProduct, Hues.Legendary, () => new ProductTile(Items, Hues.Legendary, heap: 3, TileMargins)),
    ], it => it.ViewLoader = new(() => new BannerOffersHUDView(BannerVisuals) { Strip = { Pager = { Abreast = 3 } } }));

    public BundlesHUDController ShopOffers => Bundles(nameof(ShopOffers), () =>
    [
        Banner(Offers.TeamGiftsOffer.OfferItems[0]!, Hues.Gold, () => new TeamDiceBannerOfferItemView { FlowStackHandle = Screens }),
        Slim(Banner(Offers.CityOffer.OfferItems[0]!, Hues.Event, () => new CityBannerOfferItemView(Items) { FlowStackHandle = Screens })),
        // The gift for her mates is sent by the popup.
        InPopupOnly(OfferBanner(Offers.TeamOffer)),
        Slim(OfferBanner(Offers.ShieldsOffer)),
        Slim(OfferBanner(Offers.CashOffer)),
        OfferBanner(Offers.NoAdsOffer),
    ], it =>
    {
        it.ShouldShowAllOffers = true;
        it.ViewLoader = new(SeveralAbreast);
        it.PassBanner = (Banner(Passes.DiamondPassProduct, Hues.Event, () => new PassBannerOfferItemView(Passes.TravelPass, Screens)), Passes.TravelPass);
    });

    /// For her who has run out of dice. Dice cost cash, so she can reach the counter that leads to more of it.
    public BundlesHUDController KeepPlayingOffers => Bundles(nameof(KeepPlayingOffers),
        () => [Offers.TeamGiftsOffer.OfferItems[0], Offers.CityOffer.OfferItems[0], Offers.TeamOffer.OfferItems[0]], it =>
        {
            StandOnPaper(it);
            it.HudController = all.Home.HUDHost;
        });

    /// For her who has run out of cash.
    public BundlesHUDController KeepHelpingOffers => Bundles(nameof(KeepHelpingOffers), () => [Offers.CashOffer.OfferItems[0]], StandOnPaper);

    /// Stands over the shelves of the main shop.
    public BannerOffersHUDController BannerShopOffers => LiveOffers(nameof(BannerShopOffers), it => it.ViewLoader = new(SeveralAbreast));

    /// Lies over the board, so it is small and has no dots.
    public BannerOffersHUDController BannerOffers => LiveOffers(nameof(BannerOffers), it =>
    {
        it.BannerOffersVisualConfig = SlimBannerVisuals;
        it.ViewLoader = new(() => new BannerOffersHUDView(SlimBannerVisuals) { ShowsDots = false });
    });

    public NextGiftHUDController NextGift => assets.Get<NextGiftHUDController>(it =>
    {
        Wire(it);
        it.ViewLoader = new(() => new NextGiftHUDView(NextGiftVisuals));
        it.PaymentExtraData = Offers.DailyGiftsOffer.OfferTypeTrackingId;
        it.Gifts = Offers.DailyGiftsOffer;
        foreach (var gift in it.Gifts.OfferItems.OfType<ProductBundleItemConfig>())
            Items.Looks.AddOwnLook(gift, usual => usual with { VisualsHandle = NextGiftVisuals, ItemViewPrefab = () => new ProductRow(Items) });
    });

    public ItemVisualsHandle NextGiftVisuals => assets.Place("NextGift");

    public TrailmoorShopAdFreeOffersHUDController AdFreeOffers => assets.Get<TrailmoorShopAdFreeOffersHUDController>(it =>
    {
        Wire(it);
        it.ViewLoader = new(() => new TrailmoorShopAdFreeOffersHUDView(Items.CellVisuals));
        it.OfferFeatureContent = Offers.NoAdsOffer;
        it.AdFreeSubscriptionItemConfig = all.Ads.AdFreeSubscription;
    });

    EconomyAssets Items => all.Items;
    ItemVisualsHandle BannerVisuals => Items.BannerVisuals;
    ProductAssets Products => all.Products;
    OfferAssets Offers => all.Offers;
    PassAssets Passes => all.Passes;
    FlowStackHandle Screens => all.Startup.Screens;

    /// A carousel for one host. Its products need the look of a banner.
    public BundlesHUDController Bundles(string name, Func<IReadOnlyList<ProductBundleItemConfig?>> products, Action<BundlesHUDController>? more = null) =>
        assets.Get<BundlesHUDController>(it =>
        {
            WireCarousel(it);
            it.BannerBundleProducts = products();
            it.OfferPopupVisualConfig = OpensPopupVisuals;
            it.FlowStackHandle = Screens;
            more?.Invoke(it);
        }, name);

    BannerOffersHUDController LiveOffers(string name, Action<BannerOffersHUDController>? more = null) => assets.Get<BannerOffersHUDController>(it =>
    {
        WireCarousel(it);
        it.PaymentExtraData = PaymentExtraData.OfferPaymentType;
        more?.Invoke(it);
    }, name);

    /// On the card that says what has run out.
    void StandOnPaper(BundlesHUDController carousel)
    {
        carousel.Name = OutOfCurrencyView.OffersSection;
        carousel.ViewLoader = new(() => new BannerOffersHUDView(BannerVisuals) { Strip = { OnPaper = true } });
    }

    void WireCarousel(OfferCarouselController carousel)
    {
        Wire(carousel);
        carousel.BannerOffersVisualConfig = BannerVisuals;
        carousel.ViewLoader = new(() => new BannerOffersHUDView(BannerVisuals));
    }

    void Wire<TView>(OfferListController<TView> list) where TView : OfferListView
    {
        list.OfferFeatureController = Offers.OfferFeatureController;
        list.PurchaseSuccessViewController = all.Shop.CollectScreen;
        list.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        list.CannotAffordViewController = all.Shop.CannotAffordScreen;
        list.PaymentExtraData = PaymentExtraData.ShopFirstPagePaymentType;
    }

    BannerOffersHUDView SeveralAbreast() => new(BannerVisuals) { Strip = { Pager = { Least = BannerCard.LeastWidth } } };

    ProductBundleItemConfig OfferBanner(OfferFeatureContent offer) =>
        Banner(offer.OfferItems[0]!, Hues.Event, () => new BannerOfferItemView(Items, heap: 1) { FlowStackHandle = Screens, OpensOffer = true });

    /// Without a cell the product has the colours of a banner, but stands in no carousel.
    public ProductBundleItemConfig Banner(ProductBundleItemConfig product, SKColor tone, Func<Node>? cell = null)
    {
        var place = BannerVisuals;
        Items.Looks.AddOwnLook(product, usual => new BannerOfferVisualConfig(usual.SingularName, usual.PluralName, usual.Description)
        {
            VisualsHandle = place,
            Icon = usual.Icon,
            ItemViewPrefab = cell,
            BackgroundColor = tone,
        });
        return product;
    }

    ProductBundleItemConfig Slim(ProductBundleItemConfig product)
    {
        var place = SlimBannerVisuals;
        Items.Looks.AddOwnLook(product, usual => usual with { VisualsHandle = place, ItemViewPrefab = () => new SlimBannerItemView(Items, Screens) });
        return product;
    }

    ProductBundleItemConfig InPopupOnly(ProductBundleItemConfig product)
    {
        var place = OpensPopupVisuals;
        Items.Looks.AddOwnLook(product, usual => usual with { VisualsHandle = place });
        return product;
    }
}
