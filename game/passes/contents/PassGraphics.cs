namespace Wendlow;

/// How a grouped pass looks.
public sealed class PassGraphics
{
    public string? Title { get; set; }
    public string? BannerURL { get; set; }
    public string? BackgroundURL { get; set; }
    public string? ForegroundURL { get; set; }

    /// Main, secondary and unique, each as "#RRGGBB" or "#RRGGBBAA".
    public List<string?>? Colors { get; set; }
}
