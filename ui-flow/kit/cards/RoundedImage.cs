namespace Vistrel;

/// A picture with round corners, to which it also cuts what lies on it. With nothing to show it is a plate of its colour.
public sealed class RoundedImage : Image
{
    float _cornerRadius = Radii.Cell;

    public RoundedImage()
    {
        Mask = true;
        Solid = false;
    }

    public float CornerRadius { get => _cornerRadius; set => Paint(ref _cornerRadius, value); }

    public SKColor Color { get => Tint; set => Tint = value; }

    protected override void Draw(SKCanvas canvas)
    {
        if (Picture == null && Children.Count == 0)
            canvas.DrawRect(Area, Brush.Fill(Color.WithAlpha((byte)(Color.Alpha * Math.Clamp(Alpha, 0, 1)))));
        else
            base.Draw(canvas);
    }

    protected override void Clip(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(Area, _cornerRadius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }
}
