namespace Wendlow;

/// What is new.
public sealed partial class WendlowDataManager
{
    const float NewsStayFresh = 15 * 60;

    Task<List<NewsItemData>?>? _news;
    double _newsFrom;

    bool AreNewsStale => Game.RealTime - _newsFrom >= NewsStayFresh;

    /// Several who ask at once share one answer.
    public async Task<List<NewsItemData>?> GetNews()
    {
        if (_news is null or { IsFaulted: true } or { IsCompletedSuccessfully: true, Result: null } || _news.IsCompleted && AreNewsStale)
        {
            _news = FetchNews();
            _newsFrom = Game.RealTime;
        }
        return await _news is { } news ? [.. news] : null;
    }

    public async Task<List<NewsItemData>> GetUnreadNews() => [.. (await GetNews() ?? []).Where(it => !it.IsRead)];

    Task<List<NewsItemData>?> FetchNews() => Ask<List<NewsItemData>>("get_news.php", Locale);
}
