namespace Vistrel;

/// What a small button without a word means. Whoever shows the button listens to it and does that.
public enum Mark
{
    Close,
    Back,
    /// Forwards, to the next page or into a group.
    On,
    Help,
    More,
}

/// A small button with a drawn mark: closes, turns pages, explains, leads to more.
public sealed class MarkButton : SlabButton
{
    public MarkButton(Mark mark) : base(mark switch { Mark.Close => Hues.Paper, Mark.More => Hues.Go, _ => Hues.Info }, 0, 9, new Sign(mark))
    {
        Mark = mark;
        if (mark == Mark.Back)
            OnClickTriggerEffect = new PlayAudioTriggerEffect("Back");
        Size = new(mark == Mark.Close ? Sizes.Close : 84);
    }

    public Mark Mark { get; }

    protected override void Resized()
    {
        Radius = Area.Width * (Mark == Mark.Close ? 0.5f : 0.34f);
        Lip = Area.Width * 0.095f;
    }

    sealed class Sign(Mark mark) : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            var x = Area.MidX;
            var y = Area.MidY;
            var size = Area.Width;
            switch (mark)
            {
                case Mark.Close:
                    canvas.Cross(x, y, size * 0.15f, Hues.Ink, size * 0.13f);
                    break;
                case Mark.Back or Mark.On:
                    var (across, down) = (size * 0.085f * (mark == Mark.On ? 1 : -1), size * 0.17f);
                    canvas.Stroke(SKColors.White, size * 0.12f, x - across, y - down, x + across, y);
                    canvas.Stroke(SKColors.White, size * 0.12f, x + across, y, x - across, y + down);
                    break;
                case Mark.Help:
                    canvas.Stroke(SKColors.White, size * 0.1f, x, y + size * 0.04f, x, y + size * 0.07f);
                    canvas.DrawArc(SKRect.Create(x - size * 0.12f, y - size * 0.24f, size * 0.24f, size * 0.24f), 180, 250, false,
                        Brush.Line(SKColors.White, size * 0.1f));
                    canvas.Disc(x, y + size * 0.21f, size * 0.06f, SKColors.White);
                    break;
                case Mark.More:
                    canvas.Plus(x, y, size * 0.2f, SKColors.White, size * 0.14f);
                    break;
            }
        }
    }
}
