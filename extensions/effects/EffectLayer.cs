namespace Olvix;

/// Base of the effects that change the finished picture of their children.
public abstract class EffectLayer : Node2D
{
    /// Shadows and blurred edges reach beyond the children.
    const float Overhang = 60;

    bool _layered;

    /// A layer of its own is dear, so an effect at rest makes none.
    protected abstract bool HasEffect { get; }

    /// Sets how the children's picture is put down.
    protected virtual void Filter(SKPaint paint) { }

    /// Paints on the children's picture before it is put down.
    protected virtual void Coat(SKCanvas canvas) { }

    protected sealed override void Draw(SKCanvas canvas)
    {
        _layered = HasEffect;
        if (!_layered)
            return;
        using var paint = new SKPaint();
        Filter(paint);
        canvas.SaveLayer(SKRect.Inflate(Area, Overhang, Overhang), paint);
    }

    protected sealed override void DrawOver(SKCanvas canvas)
    {
        if (!_layered)
            return;
        Coat(canvas);
        canvas.Restore();
    }
}
