namespace Wendlow;

/// Moves the ladder on after each step.
public sealed class RewardLadderOfferViewController : OfferShopViewController
{
    protected override Task UpdateOfferAfterPurchase() => (View as RewardLadderOfferShopView)?.HideCurrentAndDisplayNextItem() ?? Task.CompletedTask;
}
