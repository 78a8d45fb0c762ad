namespace Wendlow;

/// What the game is made of: the files that ship with it, and what the service tells.
partial class GameEntryPointInjector
{
    Connection _connection = null!;
    ContentBackend _content = null!;

    void ReadContent()
    {
        assets.Content = GameContent.Shipped;
        assets.Content.UseTextsAndSettings();
        Languages.UseChosen(assets.Content);
    }

    /// One host serves the live index and the content itself.
    async Task ConnectContent()
    {
        _content = _connection.ForContent();
        WendlowManager.DataManager = new(_content) { CacheIndex = await GetCacheIndex(_content) };
    }

    static async Task<int> GetCacheIndex(ContentBackend live)
    {
        if (await live.SendGetRequest<int>("get_cache_index.php") is { Success: true, Data: >= 1 and var index })
        {
            Log.Info($"Live Cache Index: {index}");
            return index;
        }
        Log.Error("Failed to get live cache index");
        return WendlowDataManager.NoCacheIndex;
    }
}
