using System.Globalization;

namespace Olvix;

/// A country by its two letters, and its name as the service writes it.
public sealed class CountryData
{
    [JsonProperty("code")] public string? Code { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }

    /// In the player's language, if the system knows the country.
    [JsonIgnore]
    public string DisplayName
    {
        get
        {
            try
            {
                return new RegionInfo(Code ?? "").DisplayName;
            }
            catch (ArgumentException)
            {
                return Name ?? "";
            }
        }
    }
}
