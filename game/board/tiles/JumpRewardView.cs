namespace Wendlow;

/// What a hop brings: it springs up over the tile and is gone.
public sealed class JumpRewardView : Node3D
{
    const float Appearing = 0.2f, Lasting = 0.8f, Fading = 0.2f;

    readonly Label _amount = new() { Style = Fonts.Number.At(34).In(SKColors.White, Hues.Ink) };
    readonly Node2D _sign;

    public JumpRewardView()
    {
        _sign = new Row(6) { Anchor = Anchor.Center, Children = [new Image(Icons.Cash) { DieCut = true, Solid = false, Size = new(32) }, _amount] };
        Add(new Panel3D(new Node2D { Size = default, Children = [_sign] }));
    }

    /// `over` is called when there is nothing left to see.
    public void Show(Vector3 place, int amount, Action over)
    {
        _amount.Text = $"+{amount.GetPrettyNumber()}";
        WorldPosition = place;
        _sign.Scale = Vector2.Zero;
        _sign.Alpha = 1;
        _sign.Shift = Vector2.Zero;
        _sign.ScaleTo(1, Appearing, Ease.OutBack);
        _sign.ShiftTo(new(0, 70), Lasting);
        _sign.FadeTo(0, Fading, delay: Lasting - Fading).Then(over);
    }
}
