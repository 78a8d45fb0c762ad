namespace Wendlow;

/// The paper of a card: a window for its picture over a bar for its name. A missing card leaves a dark patch.
public sealed class CardFace : Node2D
{
    const float Margin = 9;

    public SKColor Tone { get; set => Paint(ref field, value); } = Hues.Common;
    public bool IsOwned { get; set => Paint(ref field, value); } = true;
    public bool Shines { get; set => Paint(ref field, value); }

    /// How much larger it is than a card in the album: twice when it is held up.
    public float Unit { get; set => Paint(ref field, value); } = 1;

    /// The height of the bar on a card in the album; it grows with `Unit`.
    public float BarHeight { get; init; } = 112;

    protected override void Draw(SKCanvas canvas)
    {
        if (!IsOwned)
        {
            Surface.Patch(Hues.Night.Fade(Unit > 1.5f ? 0.65f : 0.3f), Radii.Cell * Unit).Draw(canvas, Area with { Bottom = Area.Bottom - 8 * Unit });
            return;
        }
        var sheet = Surface.Sheet(Hues.Paper, Radii.Cell * Unit, 8 * Unit);
        sheet.Draw(canvas, Area);
        var face = SKRect.Inflate(sheet.Face(Area), -Margin * Unit, -Margin * Unit);
        var radius = (Radii.Cell - Margin) * Unit;
        canvas.Box(face, radius, Tone);
        var window = face with { Bottom = face.Bottom - BarHeight * Unit };
        canvas.Box(window, radius, Tone.Pale(0.62f));
        if (Shines)
            DrawRays(canvas, window, radius);
    }

    static void DrawRays(SKCanvas canvas, SKRect window, float radius)
    {
        const int Count = 12;
        using var shape = new SKRoundRect(window, radius);
        canvas.Save();
        canvas.ClipRoundRect(shape);
        var all = SKRect.Create(window.MidX - window.Height, window.MidY - window.Height, 2 * window.Height, 2 * window.Height);
        for (var i = 0; i < Count; i++)
            canvas.DrawArc(all, i * 360f / Count, 180f / Count, true, Brush.Fill(SKColors.White.Fade(0.35f)));
        canvas.Restore();
    }
}
