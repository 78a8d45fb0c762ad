namespace Wendlow;

/// Which news the player has read or thrown away, and whose rewards she has.
partial class WendlowUserDataManager
{
    public static bool HasReadNews(long id) => Data.SeenNewsIds.Contains(id);

    public static bool HasDeletedNews(long id) => Data.DeletedNewsIds.Contains(id);

    public static bool HasClaimedNews(long id) => Data.ClaimedNewsIds.Contains(id);

    public static void SetReadNews(long id) => RecordNews(Data.SeenNewsIds, id).Forget();

    public static void SetDeletedNews(long id) => RecordNews(Data.DeletedNewsIds, id).Forget();

    public static void SetClaimedNews(long id) => RecordNews(Data.ClaimedNewsIds, id).Forget();

    public static void ResetNews() => Change(it =>
    {
        it.SeenNewsIds.Clear();
        it.DeletedNewsIds.Clear();
        it.ClaimedNewsIds.Clear();
    });

    /// Afterwards the list forgets what is no longer told.
    static async Task RecordNews(List<long> ids, long id)
    {
        Change(_ => ids.Add(id));
        // No news at all is rather a fault of the line: forgetting then would pay rewards twice.
        if (await Content.GetNews() is { Count: > 0 } news)
            Change(_ => ids.RemoveAll(known => news.All(item => item.Id != known)));
    }
}
