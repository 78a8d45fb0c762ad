/*
 * Fills the shop's tab with its pages of offers and films, and shows the banners, gift rows and
 * code popups by themselves. A page sample opens a game, builds the page's groups and passes it to
 * Tab, which puts it under the shop's tab buttons; WallSamples uses Tab as well. Strip makes a
 * carousel of banners and FilmPosters the section of films, both used by more than one sample. The
 * views read the shared Wallet.Economy, so the game is opened first and wallet items are added
 * before the views that show them.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The shop's tab, its banners, and the popups for codes.
static class ShelfSamples
{
    public static Node2D OffersPage()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var page = new ShopOffersFragmentView { ShopPassesGroup = { Active = false } };
        page.ShopBundlesGroup.Init(assets.ShopPages.OffersPage.BundlesGroup);
        // Add hands back the view it was given, which lets the pager be set in the same statement.
        page.ShopBundlesGroup.Container.Add(Strip(assets, assets.Carousels.ShopBundles.BannerBundleProducts)).Strip.Pager.Abreast = 3;
        var gift = new NextGiftHUDView(assets.Carousels.NextGiftVisuals);
        gift.Init([assets.Offers.DailyGiftsOffer.GetProductItems()[0]], Wallet.Economy, null);
        var film = new OfferwallSectionView();
        film.SetSectionTitle("");
        // The section gets a function and not a finished entry, so it can make the entries for its
        // products itself.
        film.SetProducts([OfferwallProduct.Of(assets.Products.DiceAdProduct)], () => EntryTemplates.ProductLine(assets.Items.RowVisuals, onPaper: false));
        page.FreeRows.Add(gift);
        page.FreeRows.Add(film);
        page.ShopOffersGroup.Init(assets.ShopPages.OffersPage.OffersGroup);
        // The products run last to first here, and the pager is bound by a least width, not by a
        // fixed number abreast as above.
        page.ShopOffersGroup.Container.Add(Strip(assets, assets.Carousels.ShopOffers.BannerBundleProducts.Reverse())).Strip.Pager.Least = BannerCard.LeastWidth;
        return Tab(page, chosen: 0);
    }

    public static Node2D FilmsPage()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var page = new ShopVideosFragmentView(assets.Items);
        // Added before the two Init calls, so that the page finds 2 of the daily gifts and 3 of
        // the film ladder in the wallet.
        Wallet.Economy.AddItems([assets.Offers.DailyGiftsOffer.Create(2), assets.Offers.FilmLadderOffer.Create(3)]);
        page.InitDaily(assets.Offers.DailyGiftsOffer, null, Wallet.Economy);
        page.InitAdLadder(assets.Offers.FilmLadderOffer, null);
        page.ViewContainer.Add(FilmPosters(assets));
        return Tab(page, chosen: 1);
    }

    /// As a newcomer meets it, before the first offers.
    public static Node2D FirstFilms()
    {
        var assets = ShopSamples.Open(cash: 100);
        var page = new ShopVideosFragmentView(assets.Items);
        // InitDaily and InitAdLadder are left out on purpose: the page holds only the posters, as
        // it does before those offers begin.
        page.ViewContainer.Add(FilmPosters(assets));
        return Tab(page, chosen: 1);
    }

    public static Node2D Banners()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var offers = assets.Offers;
        var shop = new BannerOffersView(assets.Items.BannerVisuals);
        shop.Init(offers.ShieldsOffer.GetProductItems(), Wallet.Economy);
        return OnTable(Strip(assets, offers.TeamGiftsOffer.OfferItems), Strip(assets, offers.CityOffer.OfferItems), shop);
    }

    public static Node2D SlimBanners()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var place = new Column(Gaps.M) { Anchor = Anchor.Center, Width = HomeTabView.BannerWidth };
        // SelectMany joins the products into one run, first the city offer's, then the shields',
        // then the cash offer's, with one slim banner for each.
        foreach (var product in new[] { assets.Offers.CityOffer, assets.Offers.ShieldsOffer, assets.Offers.CashOffer }.SelectMany(it => it.GetProductItems()))
            place.Add(new SlimBannerItemView(assets.Items, new())).Show(product, Wallet.Economy);
        return place;
    }

    public static Node2D NoFilmsAndCreator()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var list = new TrailmoorShopAdFreeOffersHUDView(assets.Items.CellVisuals);
        list.Init(assets.Offers.NoAdsOffer.GetProductItems(), Wallet.Economy, null);
        // Set after Init and without animation, so a still picture shows the final state.
        list.UpdateAdFreeState(90, animated: false);
        return OnTable(list, new SupportACreatorShopView { DescriptionText = { Text = Terms.Get("Creators/Description") } });
    }

    public static Node2D CityOffer()
    {
        var assets = ShopSamples.Open(cash: 25_000);
        var view = new SurplusCurrencyDisplayShopView(assets.Items);
        view.TitleText.ShowDeal(WendlowUserDataManager.GetCurrentCityConfig()!);
        view.ShowAmountLeft(assets.Offers.CityOffer);
        view.Init(assets.Offers.CityOffer.GetProductItems(), Wallet.Economy);
        return view;
    }

    /// The gift of an offer once she has picked what is in it.
    public static Node2D ChosenGifts()
    {
        var assets = ShopSamples.Open(cash: 25_000);
        var rows = new Card(Gaps.S) { Anchor = Anchor.Center, Width = 900 };
        foreach (var gift in assets.Offers.CityPick.GetRewardsForPrice(1))
        {
            var row = new ChoiceOfferItemView(assets.Items);
            // Each row starts from the city offer's second product, so that offer must have at
            // least two. The gift picked is put in afterwards, on the item view that Find looks up
            // inside the row.
            rows.Add(row).Show(assets.Offers.CityOffer.GetProductItems()[1], Wallet.Economy);
            row.Find<DynamicEconomyItemView>()!.Choose(gift);
        }
        return new() { Children = [rows] };
    }

    public static Node2D RedeemCode() => new RedeemCodeView { CodeInputField = { Text = "BONVOYAGE" } };

    public static Node2D SupportACreator()
    {
        var view = new SupportACreatorView();
        view.DescriptionText.Markup = $"{Terms.Get("Creators/Description")}\n\n{CreatorSupport.Naming("Łucja on Tour")}";
        view.SupportActiveStateChanger.SetState(true);
        return view;
    }

    /// <summary>
    /// Both films, for dice and for cash, go through one function that makes a poster for each.
    /// </summary>
    static OfferwallSectionView FilmPosters(Assets assets)
    {
        var films = new OfferwallSectionView();
        films.SetSectionTitle(assets.TopUps.FilmPosters.SectionTitle);
        films.SetProducts([OfferwallProduct.Of(assets.Products.DiceAdProduct), OfferwallProduct.Of(assets.Products.CashAdProduct)],
            () => EntryTemplates.Poster(assets.Items.RowVisuals, Hues.Event));
        return films;
    }

    static BannerOffersHUDView Strip(Assets assets, IEnumerable<ProductBundleItemConfig?> products)
    {
        var view = new BannerOffersHUDView(assets.Items.BannerVisuals);
        // Each product becomes one item as the view reads the sequence. The element type allows
        // null but nulls aren't filtered out, so callers must pass real products.
        view.Init(products.Select(product => product!.Create(1)), Wallet.Economy, WendlowUserDataManager.GetCurrentCityConfig());
        view.PrepareCarouselAfterContent();
        return view;
    }

    static Node2D OnTable(params Node[] parts) => new() { Children = [new Table(), ShopTabView.Scrolling(parts)] };

    /// <summary>
    /// Chosen picks both the button and the header, and must be 0 to 3. The caller has to pass the
    /// number that belongs to its page, since nothing here compares the two.
    /// </summary>
    internal static ShopTabView Tab(Node page, int chosen)
    {
        // The order gives the numbers that callers use: 0 offers, 1 films, 2 top-ups, 3 the wall.
        ShopSubTabData[] tabs = [new("Shop/Offers", null), new("Shop/Films", null), new("TopUp/Title", null), new("Shop/Wall", null)];
        var view = new ShopTabView();
        // Makes the buttons, so it must run before they are fetched by index below.
        view.TabButtons.SetForEach(tabs, (tab, button) => button.Init(tab));
        view.TabButtons.GetItemViews()[chosen].Button.SetSelected(true);
        // The fourth tab carries the mark for something new, whichever tab is chosen.
        view.TabButtons.GetItemViews()[3].NotificationItem.SetNotification(Terms.Get("Home/New"), true);
        view.ShowHeader(tabs[chosen]);
        view.ViewContainer.Add(page);
        return view;
    }
}
