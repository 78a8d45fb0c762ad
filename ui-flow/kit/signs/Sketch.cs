namespace Vistrel;

/// A small drawing that no other place needs. `draw` is told the node's area.
public sealed class Sketch(Action<SKCanvas, SKRect> draw) : Node2D
{
    protected override void Draw(SKCanvas canvas) => draw(canvas, Area);
}
