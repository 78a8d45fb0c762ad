namespace Wendlow;

/// How a card comes off its pile and before the player, where a screen goes on with it.
partial class BoardViewController
{
    const float CardFlight = 0.8f, Dimming = 0.3f;

    /// `pause` seconds after it was taken the card flies to its place on the canvas, while `show` opens the screen.
    /// Whatever becomes of that, a new card grows under the pile.
    async Task WithCard(CardStack cards, Func<(Vector2 Middle, float Height)> place, bool darken, Func<CardItemView, Task> show, float pause = 0)
    {
        cards.AnimatedTakeCards(1);
        var card = cards.CurrentCard;
        try
        {
            if (pause > 0)
                await Game.Seconds(pause, Token);
            _moveToCamera.Place = place;
            _moveToCamera.MoveToCamera(card, CardFlight).Forget();
            TakeSignsDown();
            BoardCamera.SetPopupVolumeProfileWeight(1, Dimming, delay: CardFlight, darken);
            await show(card);
        }
        finally
        {
            _moveToCamera.MoveBackItemsInstantly();
            card.Scale = Vector3.Zero;
            BoardCamera.SetPopupVolumeProfileWeight(0, Dimming, delay: 0, darken);
            cards.AnimateInCardStack(1);
        }
    }

    /// They would lie over a card that flies to the player.
    void TakeSignsDown()
    {
        BoardGame.Dice1.HideNumber();
        BoardGame.PlayerItem?.ShowTile(null);
    }
}
