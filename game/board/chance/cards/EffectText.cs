using System.Globalization;

namespace Wendlow;

/// Reads effects as the writers of cards put them: "50 Cash, -2 Dice".
static class EffectText
{
    public static string[] Entries(string? text) => string.IsNullOrEmpty(text) ? [] : text.Split(',');

    /// Nothing when the entry is not two words, or names no item type. An amount that is no number is an error.
    public static IEconomyItem? Read(string? entry, Economy economy, float? multiplier = null)
    {
        if (entry?.Trim().Split(' ') is not [var number, var type])
            return null;
        var amount = int.Parse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        return economy.GetFactory(type)?.Create(multiplier is { } times ? (int)MathF.Ceiling(times * amount) : amount);
    }
}
