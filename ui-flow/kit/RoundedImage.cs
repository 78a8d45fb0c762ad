namespace Vistrel;

/// A plate of one colour with round corners, to which it cuts the pictures that lie on it.
public sealed class RoundedImage : Node2D
{
    float _cornerRadius = Radii.Cell;
    SKColor _color = SKColors.Transparent;

    public RoundedImage() => Mask = true;

    /// In canvas units.
    public float CornerRadius { get => _cornerRadius; set => Paint(ref _cornerRadius, value); }

    public SKColor Color { get => _color; set => Paint(ref _color, value); }

    protected override void Draw(SKCanvas canvas)
    {
        if (_color.Alpha > 0)
            canvas.DrawRect(Area, Brush.Fill(_color));
    }

    protected override void Clip(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(Area, _cornerRadius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }
}
