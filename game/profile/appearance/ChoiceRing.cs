namespace Wendlow;

/// The gold round a face or flag that is chosen. It lies behind it, and grows out from there.
sealed class ChoiceRing : Node2D
{
    const float Thickness = 14;

    public ChoiceRing()
    {
        Scale = default;
        StateChanger = new(new SetScaleStateSwitcher(this, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutQuad });
    }

    public BoolStateChanger StateChanger { get; }

    protected override void Draw(SKCanvas canvas) => canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 + Thickness, Hues.Gold);
}
