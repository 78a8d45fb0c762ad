namespace Wendlow;

/// Brings the upper card of a pile before the player. There it turns round, and a screen goes on with what stands on it.
public sealed class CardReveal(BoardCamera camera)
{
    const float Flight = 0.7f, Darkening = 0.3f;

    /// Milliseconds until the card that turns stands on its edge.
    const int HalfTurn = 170;

    readonly MoveItemToCamera _hand = new(camera.MainCamera);

    /// `show` opens the screen, which asks for the card as soon as it is there: `height` canvas units high, with its middle at `place`.
    /// Whatever becomes of it, `refill` lays a new card below the others.
    public async Task Play(CardStack cards, Vector2 place, float height, string sound, Func<Func<CancellationToken, Task>, Task> show, Action refill)
    {
        cards.AnimatedTakeCards(1);
        var card = cards.CurrentCard;
        try
        {
            await show(async token =>
            {
                Dim(1);
                new PlayAudioTriggerEffect(sound).Trigger();
                await _hand.MoveToCamera(card, place, height, Flight).WaitAsync(token);
                card.FlipCard();
                await Game.Delay(HalfTurn, token);
                card.Scale = Vector3.Zero;
                Dim(0);
            });
        }
        finally
        {
            Dim(0);
            _hand.MoveBackItemsInstantly();
            refill();
        }
    }

    /// The screen has a cover of its own.
    void Dim(float weight) => camera.SetPopupVolumeProfileWeight(weight, Darkening, 0, showDarkening: true);
}
