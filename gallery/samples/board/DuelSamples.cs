/*
 * Shows the splash of a duel with its stake, and how it ends when both, one or neither is right.
 * Splash begins a journey and sets the stake, Announce marks the results, and an OnShown child
 * collects the rewards.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What stands over the two pieces in a duel.
static class DuelSamples
{
    public static Node2D DuelStake() => Splash(120);

    public static Node2D DuelShared()
    {
        var splash = Splash(1_234_500);
        splash.Announce(playerCorrect: true, opponentCorrect: true);
        // Waits for OnShown, so the splash is laid out before the rewards move.
        splash.Add(new OnShown(() => splash.CollectRewards(true, true, new(), null, Wallet.Economy, default).Forget()));
        return splash;
    }

    public static Node2D DuelLost()
    {
        var splash = Splash(280);
        splash.Announce(playerCorrect: false, opponentCorrect: true);
        // The opponent's piece is made inside the callback, so it joins the scene only when the
        // sample is shown.
        splash.Add(new OnShown(() => splash.CollectRewards(false, true, new(), Scene.Current.Add(new BoardGameOpponent()), Wallet.Economy, default).Forget()));
        return splash;
    }

    public static Node2D DuelLostByBoth()
    {
        var splash = Splash(120);
        splash.Announce(playerCorrect: false, opponentCorrect: false);
        return splash;
    }

    static VSSplashView Splash(int stake)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var splash = new VSSplashView(assets.Items.Cash) { Active = true };
        splash.Init(new CurrencyItem(stake, "Cash"));
        return splash;
    }
}
