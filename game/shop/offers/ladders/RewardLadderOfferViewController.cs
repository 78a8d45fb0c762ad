namespace Wendlow;

/// Moves the ladder on after each step.
public sealed class RewardLadderOfferViewController : OfferShopViewController
{
    protected override async Task UpdateOfferAfterPurchase()
    {
        if (View is RewardLadderOfferShopView ladder)
            await ladder.HideCurrentAndDisplayNextItem();
        DropSoldOut();
    }
}
