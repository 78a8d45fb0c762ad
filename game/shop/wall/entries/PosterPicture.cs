namespace Wendlow;

/// What a poster shows. On a wide one it is higher, and all in it is larger.
sealed class PosterPicture : Node2D
{
    const float UsualHeight = 430, MostHeight = 600;

    readonly Node2D _shown;

    public PosterPicture(params Node[] shown)
    {
        _shown = new() { Anchor = Anchor.Center, Children = [.. shown] };
        Children = [_shown];
    }

    protected override Vector2 MeasureContent(float maxWidth) => new(maxWidth, Math.Min(maxWidth / 2, MostHeight));

    protected override void Resized()
    {
        var scale = Math.Max(1, Area.Height / UsualHeight);
        _shown.Size = new Vector2(Area.Width, Area.Height) / scale;
        _shown.Scale = new(scale);
    }
}
