namespace Wendlow;

/// A far place as on a postcard: a sky of its colour, two hills, and its picture at the right.
public sealed class DestinationBanner : Node2D
{
    /// What the picture takes of the right side.
    public const float PictureRoom = 240;

    const float PictureRise = 22;

    readonly LoadingBackgroundImage _picture = new()
    {
        Anchor = Anchor.BottomRight,
        Offset = new(-Gaps.L, PictureRise),
        Fit = Fit.Inside,
        DieCut = true,
        Solid = false,
    };

    SKColor _tone = Hues.Event;

    public DestinationBanner()
    {
        Height = 220;
        PictureSize = 176;
        Mask = true;
        Add(_picture);
    }

    public float PictureSize { set => _picture.Size = new(value); }

    /// Colours it; one that cannot be read gives that of events.
    public void SetColor(string? digits) => Paint(ref _tone, ("#" + digits?.TrimStart('#')).ToHtmlColor() ?? Hues.Event);

    public void LoadImage(string? url, BackgroundImageCache cache) => _picture.Init(cache, url);

    protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Cell);

    /// It is night at the left, where the name stands.
    protected override void Draw(SKCanvas canvas)
    {
        var night = Calc.Blend(_tone, Hues.Night, 0.72f);
        using var sky = SKShader.CreateLinearGradient(default, new(Area.Width, 0), [night, night, _tone], [0, 0.3f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = sky, IsAntialias = true };
        canvas.DrawRoundRect(Area, Radii.Cell, Radii.Cell, paint);
        canvas.Save();
        Clip(canvas);
        var picture = _picture.Height / 2;
        canvas.Disc(Area.Right - Gaps.L - picture, Area.Bottom - PictureRise - picture, picture + 36, SKColors.White.Fade(0.22f));
        canvas.Disc(Area.Right - 330, Area.Bottom + 270, 310, _tone.Deep().Fade(0.55f));
        canvas.Disc(Area.Right - 70, Area.Bottom + 250, 310, _tone.Pale(0.35f));
        canvas.Restore();
    }
}
