namespace Wendlow;

/// A line across the league table that says what becomes of those beyond it.
public sealed class ZoneMarker : Node2D
{
    readonly SKColor _tone;

    ZoneMarker(string term, SKColor tone)
    {
        _tone = tone;
        Height = 60;
        Add(new Chip { Text = Terms.Get(term), Tone = tone, Height = 52, Anchor = Anchor.Center });
    }

    public static ZoneMarker Promotion() => new("League/PromotionZone", Hues.Go.Deep());

    public static ZoneMarker Relegation() => new("League/RelegationZone", Hues.Alert);

    protected override void Draw(SKCanvas canvas) => canvas.Stroke(_tone, 5, Gaps.M, Area.MidY, Area.Width - Gaps.M, Area.MidY);
}
