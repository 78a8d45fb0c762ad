namespace Olvix;

/// A little aeroplane that flies its round while it is shown, since something loads. It begins switched off.
public sealed class LoadingIcon : Node2D
{
    readonly Round _round = new();
    Tween? _scaling;
    bool _isLoading;

    public LoadingIcon()
    {
        Anchor = Anchor.Center;
        Size = new(140);
        Active = false;
        Children = [_round];
    }

    /// Follows the loading with a look of its own, such as faint rows.
    public BoolStateChanger? LoadingStateChanger { get; init; }

    /// Degrees a second; negative is clockwise.
    public float RotationSpeed { get; init; } = -260;

    /// Switches it. With `awaitAnimation` it first ends growing. What was said last holds.
    public void SetLoading(bool isLoading, bool awaitAnimation = true)
    {
        _isLoading = isLoading;
        if (awaitAnimation && _scaling is { Running: true })
            _scaling.Then(Switch);
        else
            Switch();
    }

    protected override void Appeared()
    {
        _round.Scale = Vector2.Zero;
        _scaling = _round.ScaleTo(1, 0.15f);
    }

    protected override void Update() => _round.Angle = (_round.Angle + RotationSpeed * Game.Delta) % 360;

    void Switch()
    {
        Active = _isLoading;
        LoadingStateChanger?.SetState(_isLoading);
    }

    /// The aeroplane with its trail. Only the node turns, so it is drawn once.
    sealed class Round : Node2D
    {
        const int Puffs = 9;

        public Round() => Add(new Image(Picture.Shipped("airplane")) { DieCut = true, Solid = false, Anchor = Anchor.Top, Pivot = new(0.5f), Angle = -45 });

        protected override void Resized()
        {
            var plane = (Image)Children[0];
            plane.Size = new(Area.Width * 0.5f);
            plane.Offset = new(0, -Area.Height * 0.14f);
        }

        protected override void Draw(SKCanvas canvas)
        {
            for (var i = 1; i <= Puffs; i++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(-24 - i * 27));
                var x = Area.MidX + sin * Area.Width * 0.36f;
                var y = Area.MidY - cos * Area.Height * 0.36f;
                var size = Area.Width * 0.05f * (1.1f - i / (float)Puffs);
                canvas.Disc(x, y, size + 3, SKColors.White);
                canvas.Disc(x, y, size, Hues.Gold);
            }
        }
    }
}
