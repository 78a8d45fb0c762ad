/*
 * Shows the shop's shelves, the popups after a purchase or a failed one, and the film ads. Open
 * starts the game for these samples and for the other shop samples: it makes new Assets and begins
 * a journey with a given amount of cash, after which Wallet.Economy can be used. Samples then
 * change the wallet or the products and only afterwards build the view, through Shop, Film or by
 * hand.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// The shop, what it says after a purchase, and the films that pay for some of it.
static class ShopSamples
{
    public static Node2D Shelves()
    {
        var assets = Open(cash: 6200);
        // The wallet is changed between Open and Shop: Open begins the journey, and Shop hands the
        // wallet to the view.
        Wallet.Economy.RemoveItem(assets.Products.DiceAd.Create(1));
        Wallet.Economy.RemoveItem(assets.Products.CashAd.Create(3));
        Wallet.Economy.AddItem(assets.Items.ShieldItemConfig.Create(3));
        return Shop(assets);
    }

    public static Node2D ProductsOfSeveralThings()
    {
        var assets = Open();
        BundleLineItem[] goods = [new(1500, assets.Items.Dice), new(2, assets.Items.StreakFreeze), new(1, assets.Collectibles.LootCrate)];
        // Both products get the same array. They belong to the Assets just opened, and are changed
        // before Shop asks for the list of products.
        assets.Products.MediumDiceProduct.BundleLineItems = goods;
        assets.Products.DiceAdProduct.BundleLineItems = goods;
        return Shop(assets);
    }

    public static Node2D PurchaseFailed()
    {
        var view = new PurchaseFailedView();
        view.Init(Terms.Get("PurchaseFailed/Title"), Terms.Format("PurchaseFailed/Message", "Pocket money"));
        return view;
    }

    public static Node2D NotEnough()
    {
        var assets = Open(cash: 1200);
        var screen = assets.Shop.CannotAffordScreen;
        // The screen must know the product that can't be paid for before InitView writes it into
        // the view.
        screen.Init(assets.Products.MediumDiceProduct.Create(1));
        var view = new PurchaseFailedView();
        screen.InitView(view);
        return view;
    }

    public static Node2D WayToTheShop()
    {
        var items = Open().Items;
        var view = new OutOfCurrencyViewLegacy(items.RowVisuals);
        view.Init(items.Dice.Create(1));
        return view;
    }

    public static Node2D Bundle()
    {
        var items = Open().Items;
        var view = new BundleCollectView(items.ChoiceVisuals, items.CollectVisuals);
        view.Init((IBundleItem)items.StartBundle.Create(1));
        return view;
    }

    public static Node2D Arrival()
    {
        var items = Open().Items;
        var view = new SimpleShopCollectView(items.CollectVisuals);
        var counters = new CurrencyHUDView(items.HudVisuals);
        // Only the dice are asked for, so the flight has one counter to go to.
        counters.Init(Wallet.Economy.GetItems([items.Dice]), Wallet.Economy);
        counters.SetAllCurrenciesVisible();
        var again = view.Add(new PushButton("+10 dice") { Anchor = Anchor.Center, Shift = new(0, -400), Width = Sizes.ButtonWidth });
        // Each press sends ten more dice. Pressing below does it once by itself; after that the
        // button can be pressed by hand.
        again.Clicked += () => view.CollectItem(items.Dice.Create(10), default).Forget();
        return new Pressing(again) { Children = [counters, view] };
    }

    public static Node2D FilmOfEgypt() => Film(0);

    public static Node2D FilmOfJapan() => Film(1);

    public static Node2D FilmOfSydney() => Film(2);

    public static Node2D TestFilm()
    {
        var view = new TestRewardedAdView();
        view.SetTimeLeft(5);
        return view;
    }

    public static Node2D Interstitial()
    {
        var items = Open().Items;
        var view = new InterstitialView(items.RowVisuals);
        view.QuantityViewPool.Init(items.Dice.Create(3));
        view.RewardStateChanger.SetState(true);
        return view;
    }

    /// <summary>
    /// Returns the assets only after the journey has begun with them, in the first shipped city.
    /// Callers that name no amount start with 400 cash.
    /// </summary>
    internal static Assets Open(int cash = 400)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], cash, assets);
        return assets;
    }

    static TrailmoorShopView Shop(Assets assets)
    {
        var view = new TrailmoorShopView(assets.Items);
        view.Init(assets.Shop.MainShop.GetProducts(), Wallet.Economy);
        return view;
    }

    /// <summary>
    /// Poster is an index into Poster.All; the samples use 0 to 2.
    /// </summary>
    static LocalAdView Film(int poster)
    {
        var view = new LocalAdView();
        view.Init(Poster.All[poster], rewarded: true, LocalAdViewController.Seconds);
        return view;
    }

    /// Presses so late that the still picture catches the flight on its way.
    sealed class Pressing(Button button) : Node2D
    {
        /// <summary>
        /// The wait of 1.2 seconds begins when the node starts, not when the sample is built, so
        /// building and loading don't eat into it.
        /// </summary>
        protected override void Start() => Run(async token =>
        {
            await Game.Seconds(1.2f, token);
            button.Press();
        });
    }
}
