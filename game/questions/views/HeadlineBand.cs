namespace Wendlow;

/// Great words on a dark band across the window, so that they can be read over anything. It comes and goes by itself, and takes no clicks.
public class HeadlineBand : AnimationView
{
    const float Opening = 0.2f, Letters = 0.3f;

    readonly Band _band;

    /// `seconds` is how long it stays, coming and going included.
    public HeadlineBand(float seconds, string title = "", float size = 110)
    {
        Active = false;
        Touchable = false;
        Title = new(title, size) { Wrap = true, Fade = true, AppearStyle = AnimatedTMPTextArcAppearStyle.CenterOut };
        Lines = new(Gaps.M) { Padding = new(Gaps.L, Gaps.L), Children = [Title] };
        Children = [_band = new() { Anchor = Anchor.Center, Width = Canvas.Width, Alpha = 0, Children = [Lines] }];
        Action<float> fade = alpha => _band.Alpha = alpha;
        ShowClip = new Clip("Headline", seconds)
            .Track(0, Opening, open => _band.Scale = new(1, open), 0.3f, 1, Ease.OutBack)
            .Track(0, Opening / 2, fade, 0, 1)
            .Track(seconds - Opening, seconds, fade, 1, 0);
    }

    public BigHeaderText Title { get; }
    protected Column Lines { get; }

    public override Task Show(CancellationToken token)
    {
        var showing = base.Show(token);
        Title.Animate(Letters);
        return showing;
    }

    sealed class Band : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            const float Beyond = 4000, Edge = 8;
            var band = SKRect.Inflate(Area, Beyond, 0);
            canvas.DrawRect(band, Brush.Fill(Hues.Gold));
            canvas.DrawRect(SKRect.Inflate(band, 0, -Edge), Brush.Fill(Hues.Night));
        }
    }
}
