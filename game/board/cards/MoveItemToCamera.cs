namespace Wendlow;

/// Lifts a card from its pile up to the player, and puts it back.
public sealed class MoveItemToCamera(Camera camera)
{
    /// How far away the card is held, as a share of the way to the board.
    const float Depth = 0.5f;

    Node? _pile;
    (CardItemView Card, Vector3 Position, Quaternion Rotation) _held;

    /// The card stands upright then, `height` canvas units high, with its middle at `place`.
    public Task MoveToCamera(CardItemView card, Vector2 place, float height, float duration)
    {
        var size = card.WorldScale.X;
        (_pile, _held) = (card.Parent, (card, card.Position, card.Rotation));
        card.MoveTo(camera, keepPlace: true);
        card.Scale = new(size);
        var (middle, top) = (Held(place), Held(place + new Vector2(0, height / 2)));
        card.ScaleTo(2 * Vector3.Distance(middle, top), duration, Ease.InOutSine);
        card.TurnTo(new Vector3(-90, 0, 0), duration, Ease.InOutSine);
        return card.PositionTo(middle, duration, Ease.InOutSine).Ended;
    }

    public void MoveBackItemsInstantly()
    {
        if (_pile == null)
            return;
        var (card, position, rotation) = _held;
        card.StopMoves();
        card.MoveTo(_pile);
        (card.Position, card.Rotation, _pile) = (position, rotation, null);
        card.ResetAnim(ignoreLight: false);
    }

    /// In the space of the camera.
    Vector3 Held(Vector2 place) => camera.ToLocal(camera.ToWorld(Canvas.ToScreen(place), camera.Distance * Depth));
}
