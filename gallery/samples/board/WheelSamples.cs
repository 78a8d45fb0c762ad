/*
 * Sets up the prize wheels and the small games around them, each method returning a view already
 * filled. Begin comes first throughout: it makes the Assets, starts a journey with them and hands
 * the same object back, so what a method changes on it is what the journey uses. Views that show
 * balances then read Wallet.Economy. The three full-screen wheels share Wheel and differ only in
 * the state they pass.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;
using static Wendlow.FullscreenSpinWheelItem;

namespace Gallery.Samples;

/// The wheels, and the small games beside them.
static class WheelSamples
{
    public static Node2D WheelFree() => Wheel(SpinItemState.FREE);

    public static Node2D WheelFilm() => Wheel(SpinItemState.AD);

    public static Node2D WheelGolden() => Wheel(SpinItemState.GOLDEN);

    public static Node2D WheelOdds()
    {
        var all = Begin();
        var view = new OddsPopup(all.Items.RowVisuals);
        // The loot table has to be set before InitView fills the popup from the screen.
        all.Wheels.OddsScreen.SetLootTable(all.Collectibles.GoldenWheelLootTable);
        all.Wheels.OddsScreen.InitView(view);
        return view;
    }

    public static Node2D WheelOfCash()
    {
        var view = new SimpleSpinnerView(Begin().Items.RowVisuals);
        view.Spinner.Init([.. new[] { 45, 990, 10, 67, 83, 24, 58, 31 }.Select(cash => new CurrencyItem(cash, "Cash"))]);
        return view;
    }

    public static Node2D WheelOnTrial() => new TestSpinWheel(SimpleSpinnerView.MakeSpinner(Begin().Items.RowVisuals))
    {
        CurrencyItems = [new(50, "Cash"), new(5, "Dice"), new(1, "StreakFreeze"), new(100, "Cash"), new(1, "ShieldItemConfig"), new(2, "Dice")],
    };

    /// The teaser comes after two seconds.
    public static Node2D WheelButtons()
    {
        var all = Begin();
        var teaser = new SpinWheelHUDView { SpinWheelAdAmount = all.Products.SpinWheelAd };
        // Ownership is forced before Init, so the teaser is bound to an unlock that already counts
        // as owned.
        all.Items.SpinWheelUnlock.AlwaysOwned = true;
        teaser.Init(Wallet.Economy, all.Items.SpinWheelUnlock);
        teaser.ShowSpinWheel(Game.RunToken).Forget();
        return new Row(Gaps.L) { Anchor = Anchor.Center, Children = [new HUDButtonSpinWheel(), teaser] };
    }

    public static Node2D BreakTiles()
    {
        var all = Begin();
        // The city is read from the user data, so this works only after Begin has started the
        // journey.
        var souvenir = WendlowUserDataManager.GetCurrentCityConfig().SouvenirItemConfigs[0];
        var broken = new bool[6, 6];
        // The pairs are x then y, but the array is indexed row first, so (4, 5) marks broken[5,
        // 4]. With the souvenir over columns and rows 2 to 3, three of its four tiles are broken
        // and (3, 3) still hides the last.
        foreach (var (x, y) in new[] { (0, 0), (2, 2), (3, 2), (2, 3), (4, 5), (5, 1), (1, 3) })
            broken[y, x] = true;
        var view = new BreakTileView(all.Items.RowVisuals);
        view.Init(Wallet.Economy, all.Items.Dice, [new() { X = 2, Y = 2, Width = 2, Height = 2, Item = souvenir.TypeName }], broken);
        return view;
    }

    public static Node2D CommerceQuest()
    {
        var all = Begin();
        var view = new CommerceQuestPopup(all.Items.RowVisuals);
        // The seven coins are in the balance before the counter is bound to it.
        Wallet.Economy.AddItem(all.Commerce.MarketCoins.Create(7));
        view.EventCurrencyItemView.Init(Wallet.Economy, all.Commerce.MarketCoins);
        return view;
    }

    static Assets Begin()
    {
        var all = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: all);
        return all;
    }

    static FullscreenSpinWheelView Wheel(SpinItemState state)
    {
        var all = Begin();
        var view = new FullscreenSpinWheelView(all.Items);
        var screen = all.Wheels.SpinWheelScreen;
        // The state's number is the index here, so the order of the three products must follow the
        // order of the enum; a new state needs its own entry or the lookup throws.
        var product = new[] { screen.FreeProductItemConfig, screen.AdProductItemConfig, screen.IapProductItemConfig }[(int)state];
        var header = state == SpinItemState.GOLDEN ? view.GoldenText : view.WheelText;
        // The screen learns its state before the next line reads its loot and colour for the
        // spinner.
        screen.Init(state);
        view.Spinner.Init(screen.LootItems, screen.GoldenColor);
        view.SpinWheelItem.Init(Wallet.Economy, product, product.Create(1));
        view.SpinWheelItem.Setup(state);
        header.SetText(Terms.Get(state == SpinItemState.GOLDEN ? "TheGoldenWheel" : "SpinTheWheel"));
        header.Active = true;
        return view;
    }
}
