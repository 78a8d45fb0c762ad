namespace Wendlow;

/// The window's whole width in the colour of the ocean, with the map afloat in it.
sealed class Sea : Node2D
{
    readonly MapMaterial _material;

    public Sea(MapMaterial material)
    {
        _material = material;
        Anchor = Anchor.FillDown;
        Solid = true;
    }

    protected override void FitWindow() => Width = Canvas.WindowWidth;

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(Area, Brush.Fill(_material.CompletedMasks[MapMaterial.OceanSlot]));
}
