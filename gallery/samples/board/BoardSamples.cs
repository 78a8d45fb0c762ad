/*
 * Shows a chance card with a short text and a gain, and one with a long text and a loss, where the
 * sign of the amount makes the difference.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What comes up from the board.
static class BoardSamples
{
    public static Node2D ChanceGain() => Chance("You find a purse and bring it back.", 120);

    public static Node2D ChanceLoss() =>
        Chance("Your umbrella turns inside out in the middle of the bridge. The new one has ducks on it, and the shop had only the large size.", -45);

    static Node2D Chance(string text, int cash)
    {
        var assets = new Assets();
        // Begins the journey before Wallet.Economy is read below.
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var view = new ChanceCardView(assets.Items.RowVisuals);
        view.Card.Init(new BackendChanceActionCard(new() { CardText = text, RewardAmount = cash, RewardType = "Cash" }), Wallet.Economy, 1);
        return view;
    }
}
