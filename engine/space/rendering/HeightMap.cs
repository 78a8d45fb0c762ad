namespace Engine;

/// A picture of how high everything stands, seen from above and blurred. Whatever lies lower than its surroundings gets darker.
public sealed class HeightMap : Node3D
{
    /// Pixels a unit.
    const float Fine = 23;

    /// Blurred narrowly into red, widely into green.
    static readonly (float Reach, SKColor Channel)[] Blurs = [(0.07f, new(255, 0, 0)), (0.42f, new(0, 255, 0))];

    /// `ground` is the height where nothing stands; the area lies around the middle.
    public HeightMap(MeshBuilder standing, float width, float depth, float ground) : this([standing], width, depth, ground) { }

    public HeightMap(IEnumerable<MeshBuilder> standing, float width, float depth, float ground)
    {
        Min = -new Vector2(width, depth) / 2;
        Size = new(width, depth);
        using var sharp = Heights(standing, ground);
        Texture = new(Blurred(sharp), reduced: false);
    }

    internal SceneTexture Texture { get; }
    internal Vector2 Min { get; }
    internal Vector2 Size { get; }

    private protected override void ShownChanged() => Stage.Show(this, Shown);

    protected override void Destroyed() => Texture.Dispose();

    SKBitmap Heights(IEnumerable<MeshBuilder> standing, float ground)
    {
        var picture = new SKBitmap(new SKImageInfo((int)(Size.X * Fine), (int)(Size.Y * Fine), SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(Level(ground));
        canvas.Scale(Fine);
        canvas.Translate(-Min.X, -Min.Y);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Lighten };
        foreach (var foot in standing.SelectMany(body => body.Feet))
        {
            using var path = foot.Outline.Path();
            paint.Color = Level(foot.Top);
            canvas.DrawPath(path, paint);
        }
        return picture;
    }

    static SKBitmap Blurred(SKBitmap sharp)
    {
        var soft = new SKBitmap(sharp.Info);
        using var canvas = new SKCanvas(soft);
        canvas.Clear(SKColors.Black);
        foreach (var (reach, channel) in Blurs)
        {
            using var blur = SKImageFilter.CreateBlur(reach * Fine, reach * Fine, SKShaderTileMode.Clamp);
            using var only = SKColorFilter.CreateBlendMode(channel, SKBlendMode.Modulate);
            using var filter = SKImageFilter.CreateColorFilter(only, blur);
            using var paint = new SKPaint { BlendMode = SKBlendMode.Plus, ImageFilter = filter };
            canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default, paint);
        }
        return soft;
    }

    /// Heights from −0.5 to 3.5.
    static SKColor Level(float height)
    {
        var level = (byte)Math.Clamp((height + 0.5f) / 4 * 255, 0, 255);
        return new(level, level, level);
    }
}
