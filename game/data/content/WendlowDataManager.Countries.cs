namespace Wendlow;

public sealed partial class WendlowDataManager
{
    const string UninhabitedIslands = "UM";

    /// Where the player seems to be. Fails without an answer.
    public Task<CountryData?> GetCountry() => Get<CountryData>("get_country.php");

    /// Sorted as the player's language does it.
    public async Task<List<CountryData>> GetCountries()
    {
        const string Endpoint = "get_countries.php";
        var countries = await Get<List<CountryData>>(Endpoint) ?? throw Nothing(Endpoint);
        return [.. countries.OrderBy(it => it.DisplayName, StringComparer.CurrentCulture)];
    }

    public async Task<List<CountryData>> GetCountriesFiltered() => (await GetCountries()).FindAll(it => it.Code != UninhabitedIslands);

    async Task<T?> Get<T>(string endpoint) => (await content.SendGetRequest<T>(endpoint) ?? throw Nothing(endpoint)).Data;
}
