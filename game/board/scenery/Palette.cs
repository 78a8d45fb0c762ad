namespace Wendlow;

/// The colours of a city's look, ready to paint with.
sealed class Palette(Content.CityLook look)
{
    public SKColor Cloth { get; } = SKColor.Parse(look.Cloth);
    public SKColor Board { get; } = SKColor.Parse(look.Board);
    public SKColor Lawn { get; } = SKColor.Parse(look.Ground[0]);
    public SKColor LawnSide { get; } = SKColor.Parse(look.Ground[1]);
    public SKColor Path { get; } = SKColor.Parse(look.Path);
    public SKColor Water { get; } = SKColor.Parse(look.Water);
    public SKColor Accent { get; } = SKColor.Parse(look.Accent);
    public SKColor? Aurora { get; } = look.Aurora == null ? null : SKColor.Parse(look.Aurora);
    public SKColor[] Sky { get; } = [.. look.Sky.Select(SKColor.Parse)];
    public SKColor[] Hills { get; } = [.. look.Hills.Select(SKColor.Parse)];
    public SKColor[] Specks { get; } = [.. look.Specks.Select(SKColor.Parse)];

    /// The colour shines by itself, whatever the light is.
    public static SKColor Lit(SKColor color) => color.WithAlpha(0);
}
