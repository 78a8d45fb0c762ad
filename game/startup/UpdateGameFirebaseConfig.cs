namespace Wendlow;

/// The remote setting that names the oldest version still allowed. The desktop goes by the first of each pair.
public sealed class UpdateGameFirebaseConfig
{
    public const string Key = "UpdateGameSettings";

    public string? MinAndroidVersion { get; set; }
    public string? MinIosVersion { get; set; }
    public string? AndroidStoreUrl { get; set; }
    public string? IosStoreUrl { get; set; }
    public bool AndroidForceUpdate { get; set; }
    public bool IosForceUpdate { get; set; }

    public string? MinVersion => MinAndroidVersion;
    public string? StoreUrl => AndroidStoreUrl;
    public bool Force => AndroidForceUpdate;

    /// A number that cannot be read locks nobody out.
    public bool IsVersionValid() => !Version.TryParse(MinVersion, out var least) || !Version.TryParse(App.Version, out var own) || own >= least;
}
