/*
 * Puts together the offers with their products, screens, HUD buttons and schedules. OfferConfig
 * reads the offer properties, whose callbacks make the products through Product, the popup through
 * Screen and, for some, a button through AddButton. Themed gives simpler offers a cap and a common
 * look before their own callback runs. The TypeName of an offer links the pieces: it is the Id of
 * its schedule, part of its screen's name and the name of its button, and it goes along as payment
 * data.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// The first read creates the object, and later reads return the same one.
    /// </summary>
    public OfferAssets Offers => field ??= new(_catalogue, this);
}

/// Sales that come and go. Each has a cap, which is why it may be a better bargain than the shop's.
public sealed class OfferAssets(Catalogue assets, Assets all)
{
    /// A newcomer sees no offers, and those that open by themselves come later still.
    static readonly ICondition Settled = new RemoteProgressionCondition("OffersMinProgression");
    static readonly ICondition Seasoned = new RemoteProgressionCondition("PromptedOffersMinProgression");

    public EventFeatureController OfferFeatureController => assets.Get<EventFeatureController>(it => it.Reminds = false);

    /// An offer runs once it is listed here together with a schedule of its name.
    public OfferConfigScriptableObject OfferConfig => assets.Get<OfferConfigScriptableObject>(it =>
    {
        it.OfferContent =
        [
            DailyGiftsOffer, FilmLadderOffer, RewardLadderOffer, CityOffer, TeamOffer, NoAdsOffer, ShieldsOffer, CashOffer, LifeBuoyOffer,
            all.PiggyBank.PiggyBankOffer, TeamGiftsOffer,
        ];
        // Schedule takes its Id from the offer's TypeName, which makes the match. The team gifts
        // have no periods, so a DummyFeature carries their name and ShownWhile governs when they
        // appear.
        it.FeatureSchedules =
        [
            new DummyFeature(TeamGiftsOffer.TypeName, true),
            Schedule(DailyGiftsOffer, days: 1, Settled),
            Schedule(FilmLadderOffer, days: 1, Settled),
            Schedule(RewardLadderOffer, days: 7, Settled),
            Schedule(TeamOffer, days: 7, Settled),
            Schedule(CityOffer, days: 7, Seasoned),
            Schedule(NoAdsOffer, days: 7, Seasoned),
            Schedule(ShieldsOffer, days: 7, Seasoned),
            Schedule(CashOffer, days: 7, Seasoned),
            Schedule(LifeBuoyOffer, days: 1, Seasoned),
            // The first cities pay so well that, with the bank, throwing would pay for itself.
            Schedule(all.PiggyBank.PiggyBankOffer, days: 7,
                new RemoteProgressionCondition("PiggyBankMinProgression"), new RemoteTravelsCondition("PiggyBankMinCities")),
        ];
    });

    public ItemVisualsHandle PopupVisuals => assets.Place(SimpleThemedShopView.VisualsContext);

    public AdRewardLadderItemTransactor FilmLadders => assets.Get<AdRewardLadderItemTransactor>(it => it.SaveDataPageName = "ad_ladder");

    public DailyShortRewardOfferFeatureContent DailyGiftsOffer => Items.Item<DailyShortRewardOfferFeatureContent>(it =>
    {
        // A factory and not a node, so that each product gets a cell of its own.
        Func<Node> cell = () => new DailyShortRewardItem(Items);
        it.OfferItems =
        [
            Product("DailyGiftDice", cell, Free, new(5, Items.Dice)),
            Product("DailyGiftCash", cell, new(1, DailyGiftAd), new(50, Items.Cash)),
            Product("DailyGiftShield", cell, new(1, DailyGiftAd), new(1, Items.NoCapShieldItemConfig)),
            Product("DailyGiftBox", cell, new(1, DailyGiftAd), new(1, all.Collectibles.LootBox)),
            Product("DailyGiftCards", cell, new(1, DailyExtraAd), new(1, all.Collectibles.CardPackItemConfig)),
        ];
        // These are the placements that the products above use as prices. A product with another
        // film needs its placement here too.
        it.Films = [DailyGiftAd, DailyExtraAd];
        it.ViewController = Screen<DailyShortRewardPopupController>(it, () => new DailyShortRewardPopup(Items));
        AddButton<OfferButtonItemView>(HUDSide.Right, it);
    });

    public AdLadderOfferFeatureContent FilmLadderOffer => Items.Item<AdLadderOfferFeatureContent>(it =>
    {
        Func<Node> cell = () => new AdLadderShopItemView(Items);
        // More than all films of two days: at the cap the button would disappear, even with steps unclaimed.
        it.Cap = 20;
        it.Films = [FilmLadderAd];
        // One film gives one unit of the offer itself, and the steps below are priced in that
        // unit. So the offer is at once the thing sold and the ladder's currency.
        it.AdWatchItem = Product("FilmLadderWatch", null, new(1, FilmLadderAd), new(1, it));
        // The steps ask for 1, 3, 5 and 8 units. The last equals the eight views that FilmLadderAd
        // allows per day by default, so a change to one of the two should consider the other.
        it.OfferItems =
        [
            Product("FilmLadderDice", cell, new(1, it), new(5, Items.Dice)),
            Product("FilmLadderCash", cell, new(3, it), new(200, Items.Cash)),
            Product("FilmLadderCards", cell, new(5, it), new(1, all.Collectibles.CardPackItemConfig)),
            Product("FilmLadderTop", cell, new(8, it), new(30, Items.Dice)),
        ];
        it.ViewController = Screen<AdLadderOfferViewController>(it, () => new AdLadderOfferView(Items));
        AddButton<OfferButtonItemView>(HUDSide.Right, it);
    });

    public RewardLadderOfferFeatureContent RewardLadderOffer => Items.Item<RewardLadderOfferFeatureContent>(it =>
    {
        Func<Node> cell = () => new RewardLadderShopItemView(Items);
        it.OfferItems =
        [
            Product("LadderStep1", cell, Free, new(5, Items.Dice)),
            Product("LadderStep2", cell, new(600, Items.Cash), new(10, Items.Dice)),
            Product("LadderStep3", cell, Free, new(1, all.Collectibles.CardPackItemConfig)),
            Product("LadderStep4", cell, new(1500, Items.Cash), new(20, Items.Dice)),
            Product("LadderStep5", cell, Free, new(2, Items.NoCapShieldItemConfig)),
            Product("LadderStep6", cell, Free, new(1, all.Collectibles.RareCardPackItemConfig)),
        ];
        // Has to follow the list, whose length it reads: six steps give a cap of 6, and another
        // step raises it by itself.
        it.Cap = it.OfferItems.Count;
        it.ViewController = Screen<RewardLadderOfferViewController>(it, () => new RewardLadderOfferShopView(Items.CellVisuals));
        AddButton<OfferButtonItemView>(HUDSide.Right, it);
    });

    public OfferFeatureContent CityOffer => Items.Item<OfferFeatureContent>(it =>
    {
        it.Cap = 3;
        it.ShowAsBanner = true;
        // Both prices are in SurplusCash and not in Cash, which is why the screen below uses the
        // view that shows the surplus.
        it.OfferItems =
        [
            Product("CityOfferProduct", () => new CityOfferItemView(Items), new(1600, Items.SurplusCash), new(20, Items.Dice)),
            Product("CityOfferPick", () => new ChoiceOfferItemView(Items), new(1200, Items.SurplusCash), new(1, CityPick)),
        ];
        it.ViewController = Screen<CityOfferViewController>(it, () => new SurplusCurrencyDisplayShopView(Items));
        AddButton<CityOfferButtonItemView>(HUDSide.Right, it);
    });

    /// Each is worth about the same in the shop.
    public DynamicCurrencyItemConfig CityPick => Items.Item<DynamicCurrencyItemConfig>(it =>
        it.ExchangeRates = [new(Items.NoCapShieldItemConfig, 4), new(Items.StreakFreeze, 3), new(all.Collectibles.CardPackItemConfig, 1)]);

    /// She buys the first product, and each of her teammates gets what the second one holds.
    public OfferFeatureContent TeamOffer => Themed(cap: 1, title: "Offer/TeamTitle", configure: it =>
    {
        it.ShownWhile = new InATeamCondition();
        // One price line serves both products, so they cannot drift apart. The gift has no cell,
        // as she does not pick it herself.
        BundleLineItem price = new(2000, Items.Cash);
        it.OfferItems = [Product("TeamOfferProduct", () => new TeamOfferShopBundleItemView(Items), price, new(20, Items.Dice)),
            Product("TeamOfferGift", null, price, new(5, Items.Dice))];
        it.ViewController = Screen<TeamOfferViewController>(it, () => new TeamOfferShopView(Items.CellVisuals));
        AddButton<TeamOfferButtonItemView>(HUDSide.Left, it);
    });

    public OfferFeatureContent NoAdsOffer => Themed(cap: 1, it =>
    {
        it.ShownWhile = new InterstitialsCondition();
        var time = all.Ads.AdFreeSubscription;
        // The amount counts minutes: 3 * 24 * 60 = 4320, which is three days.
        it.OfferItems = [Product("NoAdsProduct", () => new AdfreeOfferShopBundleItemView(Items, time), new(3000, Items.Cash), new(3 * 24 * 60, time))];
        it.ViewController = Screen<SimpleThemedOfferViewController>(it, () => new AdFreeThemedShopView(Items.CellVisuals, time));
    });

    public OfferFeatureContent ShieldsOffer => Themed(cap: 3, it =>
    {
        it.ShowAsBanner = true;
        // The price buys the whole bundle: 900 cash for three shields, thus 300 each.
        it.OfferItems = [Product("ShieldsProduct", () => new ShopBundleOfferItemView(Items), new(900, Items.Cash), new(3, Items.NoCapShieldItemConfig))];
        it.ViewController = Screen<SimpleThemedOfferViewController>(it, () => new SimpleThemedShopView(Items.CellVisuals));
        AddButton<OfferButtonItemView>(HUDSide.Left, it);
    });

    /// Only banners lead to it, above all where she has run out of cash.
    public OfferFeatureContent CashOffer => Themed(cap: 2, it =>
    {
        it.ShowAsBanner = true;
        it.OfferItems = [Product("CashOfferProduct", () => new ShopBundleOfferItemView(Items), new(10, Items.Dice), new(400, Items.Cash))];
        it.ViewController = Screen<SimpleThemedOfferViewController>(it, () => new SimpleThemedShopView(Items.CellVisuals));
    });

    public OfferFeatureContent LifeBuoyOffer => Themed(cap: 3, it =>
    {
        var product = Product("LifeBuoyProduct", () => new ShopBundleOfferItemView(Items), new(1, all.Products.ShieldAd), new(1, Items.ShieldItemConfig));
        // The offer lists the banner made for the product, not the product itself.
        it.OfferItems = [all.Carousels.Banner(product, Hues.Info)];
        // The cast below needs a ShopViewController, so another screen type put here must derive
        // from it.
        it.ViewController = Screen<SimpleThemedOfferViewControllerAutoClose>(it, () => new SimpleThemedOfferViewAutoClose(Items.CellVisuals));
        ((ShopViewController)it.ViewController).CloseAndHideAfterPurchase = true;
    });

    public WaitingTeamGifts TeamGifts => assets.Get<WaitingTeamGifts>();

    /// It sells nothing: its product only carries the banner that leads to the dice from her teammates.
    public OfferFeatureContent TeamGiftsOffer => Items.Item<OfferFeatureContent>(it =>
    {
        // The waiting gifts are themselves the condition, so the offer needs no state of its own
        // to know when to appear.
        it.ShownWhile = TeamGifts;
        it.OfferItems = [Items.Item<ProductBundleItemConfig>(banner => banner.Price = Free, "TeamGiftsBanner")];
    });

    /// Not counted: each gift has its one film.
    public RewardedAdPlacement DailyGiftAd => Items.Item<RewardedAdPlacement>();

    public RewardedAdPlacement DailyExtraAd => Items.Item<RewardedAdPlacement>(it => it.Config = new() { DefaultViewsPerDay = 1 });
    public RewardedAdPlacement FilmLadderAd => Items.Item<RewardedAdPlacement>(it => it.Config = new() { DefaultViewsPerDay = 8 });

    EconomyAssets Items => all.Items;
    /// <summary>
    /// A free product still has a price, namely one unit of FreeItemConfig, so it is set up like a
    /// paid one.
    /// </summary>
    BundleLineItem Free => new(1, Items.FreeItemConfig);

    /// Periods of so many days from Monday on, each of which ends an hour before the next begins.
    static TimedFeatureSchedule Schedule(OfferFeatureContent offer, int days, params ICondition[] conditions)
    {
        // Between two equal dates a schedule has no bounds.
        var always = new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        // With days 1 this gives seven periods of 23 hours, starting on days 1 to 6 and then 0,
        // which is Sunday. With days 7 it gives one of 167 hours from Monday. Only 1 and 7 fill
        // the week: 2 would give three periods and leave Sunday out, and 0 would divide by zero.
        var periods = Enumerable.Range(0, 7 / days).Select(i => new WeekdayPeriod((DayOfWeek)((1 + i * days) % 7), 0, days * 24 - 1));
        return new(enabled: true, always, always, [.. periods]) { Id = offer.TypeName, EnabledConditions = conditions };
    }

    /// <summary>
    /// The compiler fills in the calling property as the name, so a call from ShieldsOffer passes
    /// "ShieldsOffer". Renaming such a property therefore changes the name under which its item is
    /// requested.
    /// </summary>
    OfferFeatureContent Themed(int cap, Action<OfferFeatureContent> configure, string? title = null, [CallerMemberName] string name = "") =>
        Items.Item<OfferFeatureContent>(it =>
        {
            it.Cap = cap;
            var place = PopupVisuals;
            // Icon and description come from the usual look. Without a title its SingularName is
            // used, so only the team offer has a title of its own.
            Items.Looks.AddOwnLook(it, usual => new SimpleThemedOfferVisualConfig(title ?? usual.SingularName, usual.Description)
            {
                VisualsHandle = place,
                Icon = usual.Icon,
                BigHeaderGraphic = BigHeaderText.Golden,
            });
            // Comes last, so what an offer sets for itself overrides the cap given above.
            configure(it);
        }, name);

    /// Without a cell it stands in no list.
    ScaledProductBundleItemConfig Product(string name, Func<Node>? cell, BundleLineItem price, BundleLineItem goods) =>
        Items.Item<ScaledProductBundleItemConfig>(it =>
        {
            // Price and goods have the same type, so swapped arguments would still compile. The
            // price comes first: CashOffer takes 10 dice and gives 400 cash.
            it.Price = price;
            it.BundleLineItems = [goods];
            if (cell != null)
                Items.Looks.SetCell(it, cell);
        }, name);

    /// <summary>
    /// The name is built from the offer's, because several offers use the same controller type:
    /// NoAdsOffer, ShieldsOffer and CashOffer all ask for a SimpleThemedOfferViewController, each
    /// with its own view and payment data.
    /// </summary>
    T Screen<T>(OfferFeatureContent offer, Func<ShopView> view) where T : OfferShopViewController, new() => assets.Get<T>(it =>
    {
        it.ViewLoader = ViewLoader.Template(view, destroyAfterUse: true);
        it.PurchaseSuccessViewController = all.Shop.CollectScreen;
        it.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        it.CannotAffordViewController = all.Shop.CannotAffordScreen;
        it.TopBarCurrencies = [Items.Cash, Items.Dice, Items.ShieldItemConfig];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
        it.HudController = all.Home.HUDHost;
        it.PaymentExtraData = offer.TypeName;
    }, $"{offer.TypeName}Screen");

    /// <summary>
    /// Called from within the offers' callbacks, so a button is registered only when its offer is
    /// set up. What is handed over is a factory, and the button itself is made when that is called.
    /// </summary>
    void AddButton<T>(HUDSide side, OfferFeatureContent offer) where T : OfferButtonItemView, new() =>
        all.Hud.AddButton(side, offer.TypeName, () => new T { OfferHudItemVisualHandle = Items.RowVisuals });
}
