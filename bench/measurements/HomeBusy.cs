using Gallery.Samples;
using Tallymar;
using Wendlow;

namespace Bench.Measurements;

/// The board with the whole interface over it, and both columns full of buttons that count down.
sealed class HomeBusy() : BoardMeasurement(1080, 1920)
{
    public override string Name => "home busy";

    protected override void Begin()
    {
        var items = Assets.Items;
        var home = new HomeView(items);
        home.Init(Assets.Home.HomeScreen.TabControllers, defaultTab: 2);
        home.Init(Wallet.Economy);
        Engine.Scene.Current.Add(home).ShowReadyToRoll();
        Engine.Scene.Current.Add(HudSamples.FullColumns(Assets));

        var corners = Engine.Scene.Current.Add(new PlayerHUDView(items, Assets.Ads.AdFreeSubscription));
        corners.Init(Wallet.Economy);
        corners.Show(default).Forget();

        var balances = Assets.Home.CurrencyHUD;
        balances.Init(Wallet.Economy);
        balances.Load(null!, default).Forget();
        balances.Activate(default).Forget();
        balances.SetAllCurrenciesVisible();
    }
}
