namespace Wendlow;

/// The name of a city in its own colours, or in gold once everything there is done.
public sealed class CityTitle : BigHeaderText
{
    public CityTitle(float size) : base(size: size) => Wrap = true;

    /// Takes on the city's colour, and gives the text to show: what runs over into a second line is in the accent colour.
    public string Dress(CityConfig city, bool completed)
    {
        var name = Escape(city.CityName);
        TextGradient = completed ? Golden.Gradient : new(city.CityColorScheme, city.CityColorScheme);
        BackgroundInnerColor = completed ? Golden.BackgroundInnerColor : Hues.Paper;
        BackgroundColor = completed ? Golden.BackgroundColor : city.CityColorScheme.Deep(0.45f);
        SetText(name);
        if (completed || LineCount < 2 || city.AccentColor == SKColors.Empty)
            return name;
        var first = Math.Min(CharsOnLine(0), city.CityName.Length);
        return Colored(city.CityName[..first], city.CityColorScheme) + Colored(city.CityName[first..], city.AccentColor);
    }

    static string Colored(string text, SKColor color) => $"<color=#{(uint)color & 0xFFFFFF:X6}>{Escape(text)}</color>";
}
