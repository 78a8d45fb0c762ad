namespace Wendlow;

/// Which news the player has read, and whose rewards she has.
public sealed partial class WendlowUserDataManager
{
    public static bool HasReadNews(long id) => Data.SeenNewsIds.Contains(id);

    public static bool HasClaimedNews(long id) => Data.ClaimedNewsIds.Contains(id);

    public static void SetReadNews(long id) => Change(it => it.SeenNewsIds.Add(id));

    public static void SetClaimedNews(long id) => Change(it => it.ClaimedNewsIds.Add(id));

    /// Forgets what is no longer told. No news at all is rather a fault of the line: forgetting then would pay rewards twice.
    internal static void KeepNews(IReadOnlyCollection<NewsItemData> news)
    {
        if (news.Count == 0)
            return;
        var ids = news.Select(it => it.Id).ToHashSet();
        if (Data.SeenNewsIds.RemoveAll(id => !ids.Contains(id)) + Data.ClaimedNewsIds.RemoveAll(id => !ids.Contains(id)) > 0)
            SetDirty();
    }
}
