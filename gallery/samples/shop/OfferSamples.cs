/*
 * Builds the offer popups shown in the gallery. Most samples give Sell two functions, one that
 * picks the offer and one that makes its view; Sell then opens a new game, puts the offer's item
 * into the wallet and fills the view. CityDeal and TeamNamed change the view that Sell returns,
 * while OneProduct, QuietDays and Buttons put their nodes together themselves. Wallet.Economy is
 * shared static state, so ShopSamples.Open runs before the wallet is read or added to.
 */
using Tallymar;
using Wendlow;

namespace Gallery.Samples;

/// The popups of offers.
static class OfferSamples
{
    public static Node2D DailyGifts() => Sell(it => it.Offers.DailyGiftsOffer, it => new DailyShortRewardPopup(it.Items), count: 1);

    public static Node2D FilmLadder() => Sell(it => it.Offers.FilmLadderOffer, it => new AdLadderOfferView(it.Items), count: 3);

    public static Node2D RewardLadder() => Sell(it => it.Offers.RewardLadderOffer, it => new RewardLadderOfferShopView(it.Items.CellVisuals), count: 1);

    public static Node2D Shields() => Sell(it => it.Offers.ShieldsOffer, it => new SimpleThemedShopView(it.Items.CellVisuals), count: 1);

    public static Node2D Team() => Sell(it => it.Offers.TeamOffer, it => new TeamOfferShopView(it.Items.CellVisuals));

    public static Node2D TeamWithAName() => TeamNamed("Atlas Hoppers");

    /// <summary>
    /// Twenty wide capitals, to show how the title copes with a long name.
    /// </summary>
    public static Node2D TeamWithALongName() => TeamNamed("WOMBATWOMBATWOMBATWO");

    public static Node2D OneProduct()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var view = new OfferView(new ShopBundleOfferItemView(assets.Items)) { Anchor = Anchor.Center, Size = new(900, 200) };
        view.Init((IProductItem)assets.Offers.ShieldsOffer.GetProductItems()[0], Wallet.Economy);
        return view;
    }

    public static Node2D NoFilms() => Sell(it => it.Offers.NoAdsOffer, it => new AdFreeThemedShopView(it.Items.CellVisuals, it.Ads.AdFreeSubscription));

    /// The cell of a product that counts down what she has of it.
    public static Node2D QuietDays()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var time = assets.Ads.AdFreeSubscription;
        var timer = new TimerText { I2Term = "Offer/AdFreeLeft", Style = Fonts.Label };
        var price = new PriceButtonItemView(assets.Items.RowVisuals, Sizes.Button) { Width = 300 };
        var cell = new AdFreeShopItemView(time, timer, new(new SetEnabledStateSwitcher(timer, false, true)))
        {
            // The cell's price view and its purchase button come from the same object that stands
            // in the row below, so what the cell changes on them is what is seen.
            PriceItemView = price,
            PurchaseButton = price.Button,
            Anchor = Anchor.Center,
            Size = new(900, 200),
            Children = [new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [new Node2D { Grow = 1, Children = [timer] }, price] }] }],
        };
        var product = assets.Offers.NoAdsOffer.GetProductItems()[0];
        // The product goes in first; the wallet follows, with the factory looked up by that
        // product's type name.
        cell.Init(product);
        cell.Init(Wallet.Economy, Wallet.Economy.GetFactory(product.TypeName));
        // 3 * 24 * 60 is 4320, three days counted in minutes.
        Wallet.Economy.AddItem(time.Create(3 * 24 * 60));
        return cell;
    }

    public static Node2D LastShield() =>
        Sell(it => it.Offers.LifeBuoyOffer, it => new SimpleThemedOfferViewAutoClose(it.Items.CellVisuals) { AutoCloseTimerText = { Text = "4" } });

    public static Node2D CityDeal()
    {
        // Sell has already opened the game and dressed the view, so the city can be read now and
        // the picture and title set here come last.
        var view = Sell(it => it.Offers.CityOffer, it => new OfferShopView(it.Items.CellVisuals));
        var city = WendlowUserDataManager.GetCurrentCityConfig()!;
        view.BackgroundImage.Picture = city.CityRoadmapImage;
        view.TitleText.ShowDeal(city);
        return view;
    }

    /// Their buttons at the edges of the board, with what she has taken of each.
    public static Node2D Buttons()
    {
        var assets = ShopSamples.Open(cash: 2500);
        var buttons = new Grid { Columns = 4, Gap = new(Gaps.L), Anchor = Anchor.Center, Cell = new(Sizes.Tool, HUDButton.FullHeight), Size = new(900, 500) };
        // The position in the list doubles as the number taken: the first offer has 0, the second
        // 1, and so on. An offer that is skipped still uses up its number.
        foreach (var (taken, offer) in assets.Offers.OfferConfig.OfferContent.Index())
        {
            // This item serves only to look up the button; the left side is asked first, the right
            // side only when the left has none.
            var item = offer.Create(1);
            var make = assets.Hud.LeftHUDHandle.GetPrefab(item) ?? assets.Hud.RightHUDHandle.GetPrefab(item);
            // No prefab, or one of another kind, means no button. The check stands before the
            // wallet is touched, so a skipped offer adds nothing to it.
            if (make?.Invoke() is not OfferButtonItemView button)
                continue;
            Wallet.Economy.AddItem(offer.Create(taken));
            buttons.Add(button);
            button.Init(new FeatureContentTuple(null, offer));
            button.Init(Wallet.Economy);
            (button as CityOfferButtonItemView)?.Init(WendlowUserDataManager.GetCurrentCityConfig()!);
        }
        return buttons;
    }

    static OfferShopView TeamNamed(string name)
    {
        // The cast holds because Team returns what Sell made, though its declared type is only
        // Node2D.
        var view = (OfferShopView)Team();
        view.TitleText.SetText(Terms.Get("Offer/TeamTitle").Replace("[TEAM_NAME]", name));
        return view;
    }

    /// <summary>
    /// Count is how many of the offer's item the wallet is given. When it is left out, an item with
    /// the amount 0 is still added.
    /// </summary>
    static OfferShopView Sell(Func<Assets, OfferFeatureContent> pick, Func<Assets, OfferShopView> make, int count = 0)
    {
        var assets = ShopSamples.Open(cash: 2500);
        var offer = pick(assets);
        var view = make(assets);
        Wallet.Economy.AddItem(offer.Create(count));
        // A SimpleThemedShopView goes through this call and the one below, both before the
        // products are shown.
        view.Init(null, offer);
        // It has an `Init` of its own, which dresses it.
        (view as SimpleThemedShopView)?.Init(null, offer);
        view.ShowAmountLeft(offer);
        view.Init(offer.GetProductItems(), Wallet.Economy);
        return view;
    }
}
