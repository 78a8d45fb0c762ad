namespace Wendlow;

/// What is new, and where in the world that can be.
public sealed partial class WendlowDataManager
{
    const float NewsStayFresh = 15 * 60;

    Task<List<NewsItemData>?>? _news;
    double _newsFrom;

    /// Where the player seems to be.
    public async Task<CountryData?> GetCountry() => (await content.SendGetRequest<CountryData>("get_country.php"))?.Data;

    /// Where somebody can live, sorted as the player's language does it.
    public async Task<List<CountryData>> GetCountriesFiltered()
    {
        var countries = (await content.SendGetRequest<List<CountryData>>("get_countries.php"))?.Data
            ?? throw new ServiceException("There is no list of countries.");
        return [.. countries.Where(it => it.Code != "UM").OrderBy(it => it.DisplayName, StringComparer.CurrentCulture)];
    }

    /// Several who ask at once share one answer.
    public async Task<List<NewsItemData>?> GetNews()
    {
        if (_news == null || _news is { IsCompletedSuccessfully: true, Result: null } || _news.IsCompleted && Game.RealTime - _newsFrom >= NewsStayFresh)
        {
            _news = FetchNews();
            _newsFrom = Game.RealTime;
        }
        return await _news is { } news ? [.. news] : null;
    }

    public async Task<List<NewsItemData>> GetUnreadNews() => [.. (await GetNews() ?? []).Where(it => !it.IsRead)];

    async Task<List<NewsItemData>?> FetchNews()
    {
        var news = await Ask<List<NewsItemData>>("get_news.php");
        WendlowUserDataManager.KeepNews(news ?? []);
        return news;
    }
}
