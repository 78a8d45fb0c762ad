namespace Wendlow;

public sealed partial class WendlowDataManager
{
    static readonly TimeSpan NewsStayFresh = TimeSpan.FromMinutes(15);

    Task<List<NewsItemData>?>? _news;
    DateTime _newsFrom;

    /// A clock that was set back says nothing about their age.
    bool AreNewsStale => DeviceClock.Utc - _newsFrom >= NewsStayFresh || DeviceClock.Utc < _newsFrom;

    /// Several who ask at once share one answer.
    public async Task<List<NewsItemData>?> GetNews()
    {
        if (_news is null or { IsFaulted: true } or { IsCompletedSuccessfully: true, Result: null } || _news.IsCompleted && AreNewsStale)
        {
            _news = FetchNews();
            _newsFrom = DeviceClock.Utc;
        }
        return await _news is { } news ? [.. news] : null;
    }

    public async Task<List<NewsItemData>> GetUnreadNews() => [.. (await GetNews() ?? []).Where(it => it.IsNew)];

    Task<List<NewsItemData>?> FetchNews() => Ask<List<NewsItemData>>("get_news.php", Locale);
}
