/*
 * Draws the still parts round a turning ring: the frame outside it and, as a separate node, the
 * hub over its middle. The frame reads the ring's radius at each drawing.
 */
namespace Wendlow;

/// The dark frame in which a ring turns.
sealed class WheelRim(SpinWheelAreaBackground ring) : Node2D
{
    public const float Thickness = 52;

    protected override void Draw(SKCanvas canvas)
    {
        // A line is centred on its circle, so this one reaches from just inside the ring's edge to
        // just beyond `Thickness`, leaving no gap.
        canvas.DrawCircle(Area.MidX, Area.MidY, ring.Radius + Thickness / 2, Brush.Line(Hues.Ink, Thickness + Gaps.XS));
        canvas.DrawCircle(Area.MidX, Area.MidY, ring.Radius + Thickness, Brush.Line(Hues.Gold, Gaps.XS));
    }

    /// It stands still, over the ring's inner edge.
    public sealed class Hub : Node2D
    {
        public Hub(SpinWheelAreaBackground ring)
        {
            Anchor = Anchor.Center;
            // Measured once, so a later change of `InnerRadius` does not resize the hub.
            Size = new(2 * ring.InnerRadius + Gaps.S);
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX, Hues.Ink);
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX - Gaps.S, Hues.Paper);
            canvas.DrawCircle(Area.MidX, Area.MidY, Area.MidX - Gaps.L, Brush.Line(Hues.Sand, Gaps.XS));
        }
    }
}
