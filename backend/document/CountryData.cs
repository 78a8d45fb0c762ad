using System.Globalization;

namespace Olvix;

/// A country by its two letters, and its name as the service writes it.
public sealed class CountryData
{
    /// The code of a team that belongs to no one country.
    public const string International = "WW";

    [JsonProperty("code")] public string? Code { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }

    /// In the player's language, if the system knows the country. The service writes English.
    [JsonIgnore]
    public string DisplayName
    {
        get
        {
            if (Terms.Culture.TwoLetterISOLanguageName == "en" && Name != null)
                return Name;
            try
            {
                // A region names itself in its own language. Her language there is called "Deutsch (Finnland)".
                var spoken = CultureInfo.GetCultureInfo($"{Terms.Culture.TwoLetterISOLanguageName}-{Code}").NativeName;
                return spoken.Split('(', 2) is [_, [.. var inside, ')']] && inside != Code ? inside.Replace('[', '(').Replace(']', ')') : Name ?? "";
            }
            catch (ArgumentException)
            {
                return Name ?? "";
            }
        }
    }
}
