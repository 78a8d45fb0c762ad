namespace Wendlow;

/// What the whole game shares during a run.
public static partial class WendlowManager
{
    static readonly PerRun<Shared> Own = new(() => new());

    /// Fetches what the game is about.
    public static WendlowDataManager DataManager
    {
        get => Own.Value.DataManager ?? throw new InvalidOperationException("Nobody has connected the game with its content yet.");
        set => Own.Value.DataManager = value;
    }

    /// Keeps the pages of everything that is counted or collected.
    public static WendlowUserDataManager UserDataManager
    {
        get => Own.Value.UserDataManager ?? throw new InvalidOperationException("Nobody has opened the player's document yet.");
        set => Own.Value.UserDataManager = value;
    }

    /// In the order of the journey.
    public static IReadOnlyList<CityConfig> Cities
    {
        get => Own.Value.Cities;
        set => Own.Value.Cities = value;
    }

    /// Pictures that are needed again and again, also by the next run.
    public static BackgroundImageCache StoredImageCache => Own.Value.StoredImageCache;

    /// Voices and what else is heard only in one city.
    public static AudioCache AudioCache => Own.Value.AudioCache;

    sealed class Shared : IDisposable
    {
        public WendlowDataManager? DataManager { get; set; }
        public WendlowUserDataManager? UserDataManager { get; set; }
        public IReadOnlyList<CityConfig> Cities { get; set; } = [];
        public BackgroundImageCache StoredImageCache { get; } = new(cacheLocally: true);

        public AudioCache AudioCache { get; } = new(cacheLocally: true);

        public void Dispose()
        {
            StoredImageCache.Clear();
            AudioCache.Clear();
        }
    }
}
