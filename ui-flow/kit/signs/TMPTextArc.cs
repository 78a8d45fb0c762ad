namespace Vistrel;

/// A text that stands still on an arch: each letter is turned round the middle of the label, the first one furthest to the left.
public sealed class TMPTextArc : Label
{
    public TMPTextArc() => Align = Align.Center;

    /// Degrees to the left, of the first and the last character.
    public float StartAngle { get; set; } = 16;
    public float EndAngle { get; set; } = -16;

    /// Degrees by which each letter leans further than the one before.
    public float RotationFactor { get; set; }

    public void UpdateArcText()
    {
        var glyphs = Glyphs;
        var step = (EndAngle - StartAngle) / Math.Max(glyphs.Count - 1, 1);
        for (var i = 0; i < glyphs.Count; i++)
        {
            if (!glyphs[i].Visible)
                continue;
            var angle = StartAngle + i * step;
            var place = MiddleOf(i);
            // Each letter stands a unit further along than its place, as seen before the turn.
            glyphs[i].Offset = Vector2.Transform(place + Vector2.UnitX, Matrix3x2.CreateRotation(float.DegreesToRadians(angle))) - place;
            glyphs[i].Angle = angle + (i - (glyphs.Count - 1) / 2f) * RotationFactor;
        }
    }

    protected override void Arranged() => UpdateArcText();
}
