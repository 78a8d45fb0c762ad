namespace Wendlow;

/// Says over the resting die what it shows, in a figure that nothing on the board can hide.
sealed class ThrownNumber : Node3D
{
    const float Lasting = 1.6f;

    readonly Label _number = new() { Style = Fonts.Number.At(64).In(SKColors.White, Hues.Ink), Anchor = Anchor.Center, Offset = new(0, 56) };

    public ThrownNumber()
    {
        Add(new Panel3D(new Node2D { Size = new(200), Children = [_number] }));
        Active = false;
    }

    public void Show(int value, Vector3 die)
    {
        Position = die;
        Active = true;
        _number.Text = value.GetPrettyNumber();
        _number.StopMoves();
        _number.Scale = Vector2.Zero;
        _number.ScaleTo(1, 0.2f, Ease.OutBack);
        Leave(Lasting);
    }

    public void Leave(float delay = 0) => _number.ScaleTo(0, 0.2f, Ease.InBack, delay).Then(() => Active = false);
}
