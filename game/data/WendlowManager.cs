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

    /// How far the player has come on the way through the cities.
    public static ProgressionPath Progression
    {
        get => Own.Value.Progression ?? throw new InvalidOperationException("Nobody has told of the cities yet.");
        set => Own.Value.Progression = value;
    }

    /// In the order of the journey.
    public static IReadOnlyList<CityConfig> Cities => Own.Value.Progression?.GetStepInPath<RemoteCityConfigList>()?.CityConfigs ?? [];

    /// Pictures that are needed again and again, also by the next run.
    public static BackgroundImageCache StoredImageCache => Own.Value.StoredImageCache;

    /// Pictures that this run needs only in passing.
    public static BackgroundImageCache TempImageCache => Own.Value.TempImageCache;

    /// Voices and what else is heard only in one city.
    public static AudioCache AudioCache => Own.Value.AudioCache;

    sealed class Shared : IDisposable
    {
        public WendlowDataManager? DataManager { get; set; }
        public WendlowUserDataManager? UserDataManager { get; set; }
        public ProgressionPath? Progression { get; set; }
        public BackgroundImageCache StoredImageCache { get; } = new(cacheLocally: true);
        public BackgroundImageCache TempImageCache { get; } = new(cacheLocally: false);

        public AudioCache AudioCache { get; } = new(cacheLocally: true);

        public void Dispose()
        {
            StoredImageCache.Clear();
            TempImageCache.Clear();
            AudioCache.Clear();
        }
    }
}
