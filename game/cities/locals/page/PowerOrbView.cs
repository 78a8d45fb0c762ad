namespace Wendlow;

/// A little of a local's thanks, on its way to the ticket.
public sealed class PowerOrbView : View
{
    public PowerOrbView()
    {
        Anchor = Anchor.Center;
        Size = new(48);
    }

    public Node2D CG => this;

    public SKColor Color { get; private set => Paint(ref field, value); } = Hues.Info;

    public void SetColor(bool completed) => Color = completed ? Hues.Gold : Hues.Info;

    protected override void Draw(SKCanvas canvas)
    {
        var radius = Area.Width / 2;
        canvas.Disc(Area.MidX, Area.MidY, radius * 1.35f, Color.Pale(0.5f).Fade(0.4f));
        canvas.Disc(Area.MidX, Area.MidY, radius, SKColors.White);
        canvas.Disc(Area.MidX, Area.MidY, radius * 0.8f, Color);
        canvas.Disc(Area.MidX - radius * 0.25f, Area.MidY - radius * 0.25f, radius * 0.25f, Color.Pale(0.7f));
    }
}
