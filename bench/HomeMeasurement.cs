/*
 * Puts the home view, the HUD columns, the player's corners and the currency display on the board,
 * with the same items and economy behind them, so that a subclass calling base.Begin() can add its
 * own motion on top.
 */
using Gallery.Samples;
using Wendlow;

namespace Bench;

/// The board with the whole interface over it, and both columns full of buttons that count down.
abstract class HomeMeasurement(int width, int height) : BoardMeasurement(width, height)
{
    protected override void Begin()
    {
        var items = Assets.Items;
        var home = new HomeView(items);
        home.Init(Assets.Home.HomeScreen.TabControllers, defaultTab: 2);
        home.Init(Wallet.Economy);
        Scene.Current.Add(home).ShowReadyToRoll();
        Scene.Current.Add(HudSamples.FullColumns(Assets));

        var corners = Scene.Current.Add(new PlayerHUDView(items, Assets.Ads.AdFreeSubscription));
        corners.Init(Wallet.Economy);
        // Nothing waits for this call, nor for Load and Activate below, so they may still be
        // running when Begin returns.
        corners.Show(default).Forget();

        var balances = Assets.Home.CurrencyHUD;
        balances.Init(Wallet.Economy);
        balances.Load(null!, default).Forget();
        balances.Activate(default).Forget();
        balances.SetAllCurrenciesVisible();
    }
}
