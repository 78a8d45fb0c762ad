using System.Runtime.CompilerServices;

namespace Wendlow;

/// What the whole game shares during a run.
public static partial class WendlowManager
{
    static readonly PerRun<Shared> Own = new(() => new());

    /// For any feature that has a question and no dialog of its own.
    public static ConfirmViewController ConfirmViewController
    {
        get => Own.Value.ConfirmViewController ?? throw NotYet();
        set => Own.Value.ConfirmViewController = value;
    }

    public static DevMenuViewController DevMenuViewController
    {
        get => Own.Value.DevMenuViewController ?? throw NotYet();
        set => Own.Value.DevMenuViewController = value;
    }

    public static TrailmoorProfileCosmeticConfig ProfileCosmeticConfig
    {
        get => Own.Value.ProfileCosmeticConfig ?? throw NotYet();
        set => Own.Value.ProfileCosmeticConfig = value;
    }

    /// For rows of players that belong to no catalogue. None until the start has registered it.
    public static ProfilePopupViewController? ProfilePopupViewController
    {
        get => Own.Value.ProfilePopupViewController;
        set => Own.Value.ProfilePopupViewController = value;
    }

    public static WendlowDataManager DataManager
    {
        get => Own.Value.DataManager ?? throw NotYet();
        set => Own.Value.DataManager = value;
    }

    public static bool HasDataManager => Own.Value.DataManager != null;

    public static WendlowUserDataManager UserDataManager
    {
        get => Own.Value.UserDataManager ?? throw NotYet();
        set => Own.Value.UserDataManager = value;
    }

    /// The order of the cities. It moves only where cities are bought; where she is tell `GetCurrentCityConfig` and `GetProgressionCityConfig`.
    public static ProgressionPath Progression
    {
        get => Own.Value.Progression ?? throw NotYet();
        set => Own.Value.Progression = value;
    }

    /// In the order of the journey.
    public static IReadOnlyList<CityConfig> Cities => Own.Value.Progression?.GetStepInPath<RemoteCityConfigList>()?.CityConfigs ?? [];

    /// Pictures that are needed again and again, also by the next run.
    public static BackgroundImageCache StoredImageCache => Own.Value.Images.Stored;

    public static BackgroundImageCache TempImageCache => Own.Value.Images.Temporary;

    public static BackgroundImageCache AttackLocalsImageCache => Own.Value.Images.AttackLocals;

    /// Voices and what else is heard only in one city.
    public static AudioCache AudioCache => Own.Value.AudioCache;

    /// Empty caches take the place of the three for pictures.
    public static void RefreshCaches()
    {
        Own.Value.Images.Clear();
        Own.Value.Images = new();
    }

    static InvalidOperationException NotYet([CallerMemberName] string entry = "") => new($"The start has not registered {entry} yet.");

    sealed class ImageCaches
    {
        public BackgroundImageCache Stored { get; } = new(cacheLocally: true);
        public BackgroundImageCache Temporary { get; } = new(cacheLocally: false);
        public BackgroundImageCache AttackLocals { get; } = new(cacheLocally: false);

        public void Clear()
        {
            Stored.Clear();
            Temporary.Clear();
            AttackLocals.Clear();
        }
    }

    sealed class Shared : IDisposable
    {
        public ConfirmViewController? ConfirmViewController { get; set; }
        public DevMenuViewController? DevMenuViewController { get; set; }
        public TrailmoorProfileCosmeticConfig? ProfileCosmeticConfig { get; set; }
        public ProfilePopupViewController? ProfilePopupViewController { get; set; }
        public CannotAffordViewController? CannotAffordViewController { get; set; }
        public WendlowDataManager? DataManager { get; set; }
        public WendlowUserDataManager? UserDataManager { get; set; }
        public ProgressionPath? Progression { get; set; }
        public ImageCaches Images { get; set; } = new();
        public AudioCache AudioCache { get; } = new(loadFromStreamingAssets: false, cacheLocally: true);

        public void Dispose()
        {
            Images.Clear();
            AudioCache.Clear();
        }
    }
}
