/*
 * Draws the lights of the flag game from its two materials, which PinGameView changes and this
 * node only reads. LateUpdate sums up their state for Paint, and Draw lays finished countries
 * lowest, then the glow, then the active country.
 */
namespace Wendlow;

/// Paints over the flag game's map what its materials say.
sealed class MapLights(CountryShapes shapes, MapMaterial map, GlowMaterial glow) : Node2D
{
    // The first white slot tells how many countries are done.
    (SKColor, float, SKColor, float, int) _painted;

    protected override void LateUpdate() => Paint(ref _painted,
        (map.ActiveMask, map.ActiveMaskVisibility, map.ActiveColor, glow.Lerp, Array.IndexOf(map.CompletedMasks, SKColors.White)));

    protected override void Draw(SKCanvas canvas)
    {
        // Stops before the sea's slot, which holds no mask. Empty slots are white, for which Of
        // gives null.
        foreach (var mask in map.CompletedMasks.AsSpan(0, MapMaterial.OceanSlot))
            if (shapes.Of(mask) is { } completed)
                canvas.DrawPath(completed, Brush.Fill(Hues.Go.Pale()));
        if (glow.Lerp > 0)
            DrawGlow(canvas);
        if (shapes.Of(map.ActiveMask) is not { } active)
            return;
        canvas.DrawPath(active, Brush.Fill(SKColors.White.Fade(0.6f * map.ActiveMaskVisibility)));
        canvas.DrawPath(active, Brush.Fill(map.ActiveColor.Fade(Math.Min(1, map.ActiveColor.Alpha / 128f) * map.ActiveMaskVisibility)));
        canvas.DrawPath(active, Brush.Line(Hues.Ink.Fade(map.ActiveMaskVisibility), 4));
    }

    void DrawGlow(SKCanvas canvas)
    {
        // V counts upwards but the canvas downwards, so a V of 1 lies at the top edge.
        var middle = new SKPoint(glow.GlowCenterUV.X * Area.Width, (1 - glow.GlowCenterUV.Y) * Area.Height);
        var radius = glow.Size * Area.Width / 10;
        var color = glow.Color.Fade(Math.Min(1, glow.Color.Alpha / 64f) * glow.Lerp);
        using var paint = new SKPaint();
        // Full colour reaches out to Edge1 and is gone at Edge2, both as shares of the radius.
        using var light = SKShader.CreateRadialGradient(middle, radius, [color, color.Fade(0)], [glow.Edge1, glow.Edge2], SKShaderTileMode.Clamp);
        paint.Shader = light;
        canvas.DrawCircle(middle, radius, paint);
    }
}
