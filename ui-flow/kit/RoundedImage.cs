namespace Vistrel;

/// Cuts what lies in it to round corners.
public sealed class RoundedImage : Node2D
{
    float _radius = Radii.Cell;

    public float Radius { get => _radius; set => Paint(ref _radius, value); }

    public RoundedImage() => Mask = true;

    protected override void Clip(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(Area, _radius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }
}
