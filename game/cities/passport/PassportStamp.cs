namespace Wendlow;

/// How a picture comes into the passport.
static class PassportStamp
{
    /// Of a stamp on its page; in a wide window they are larger there.
    public const float Side = 212;

    /// What has not been earned yet shines through.
    public static readonly SKColor Faded = Hues.Off.Fade(0.45f);

    public static Label Title() => new()
    {
        Style = Fonts.Small.At(28),
        Align = Align.Center,
        Wrap = true,
        AlignDown = Align.Start,
        Height = 110,
        Anchor = Anchor.FillBottom,
        Pivot = new(0.5f, 1),
        Margins = new(-Gaps.XS, 0),
        Offset = new(0, -Gaps.XS),
        Free = true,
    };

    public static Chip Count(Label? label = null) =>
        new(label) { Tone = Hues.Night, Height = 52, Anchor = Anchor.Bottom, Offset = new(0, Gaps.M), Active = false };

    public static void Lock(Image icon) => icon.Alpha = 0;

    public static Task Unlock(Image icon)
    {
        icon.Scale = new(1.35f);
        icon.FadeTo(1, 0.1f);
        return icon.ScaleTo(1, 0.3f, Ease.OutBack).Ended;
    }
}
