namespace Wendlow;

/// Whoever finds and shows advertisements. It answers by its events, on the main thread.
public interface IAdProvider
{
    event Action? Initialized;

    /// Its name in the statistics.
    string PlatformName { get; }

    string CountryCode { get; }
    string? UserId { get; set; }
    bool VerboseLogging { get; set; }
    string SdkKey { get; set; }

    AdCallbacks Rewarded { get; }
    AdCallbacks Interstitial { get; }
    AdCallbacks Banner { get; }

    void Initialize();

    void Load(AdFormat format, string adUnitId);

    bool IsReady(AdFormat format, string adUnitId);

    /// What cannot be shown is reported as a failure to display.
    void Show(AdFormat format, string adUnitId, string placement = "");

    void HideBanner(string adUnitId);

    void DestroyBanner(string adUnitId);
}

public enum AdFormat
{
    Rewarded,
    Interstitial,
    Banner,
}

/// One advertisement. Revenue is in US dollars.
public sealed record AdInfo(string AdUnitId, string AdFormat, string Placement, string NetworkName, double Revenue, string RevenuePrecision);

public sealed record AdErrorInfo(string Message);
