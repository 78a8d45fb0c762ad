/*
 * Connects the provider's events to the rest of AdsManager. Once the provider has started,
 * SdkInitializedEvent attaches the handlers, publishes the instance through Ready and requests the
 * first rewarded ad and interstitial. From then on a close or a failed show is passed to whoever
 * awaits that show, and the next load follows; a failed load goes to Retry, which waits longer
 * after each failure in a row.
 */
namespace Wendlow;

/// What the provider tells, as far as it matters. After each advertisement the next one is loaded.
partial class AdsManager
{
    /// Failed loads are tried again after 2, 4, 8 seconds and so on, up to two to the power of this.
    const int LongestBackOff = 6;

    /// <summary>
    /// Failed loads in a row by format. A missing entry counts as zero, and a successful load
    /// removes it, so the waits start again at 2 seconds.
    /// </summary>
    readonly Dictionary<AdFormat, int> _retryCounts = [];

    void SdkInitializedEvent()
    {
        // Detached first, so that a repeated event cannot attach the handlers below twice.
        _sdk.Initialized -= SdkInitializedEvent;
        // The statistics may have learned only now who she is.
        SetUserId();

        _sdk.Rewarded.RewardReceived += OnRewardedVideoAdRewardedEvent;
        _sdk.Rewarded.DisplayFailed += OnRewardedVideoAdShowFailed;
        _sdk.Rewarded.Hidden += OnRewardedVideoAdClosed;
        _sdk.Rewarded.Loaded += OnRewardedVideoAdLoaded;
        _sdk.Rewarded.LoadFailed += OnRewardedVideoAdLoadFailed;
        _sdk.Rewarded.RevenuePaid += OnImpressionDataReady;

        _sdk.Interstitial.Loaded += OnInterstitialAdReadyEvent;
        _sdk.Interstitial.LoadFailed += OnInterstitialAdLoadFailedEvent;
        _sdk.Interstitial.Hidden += OnInterstitialAdClosed;
        _sdk.Interstitial.DisplayFailed += OnInterstitialAdShowFailed;
        _sdk.Interstitial.RevenuePaid += OnImpressionDataReady;

        _sdk.Banner.Loaded += BannerLoadedEvent;
        _sdk.Banner.LoadFailed += BannerLoadFailedEvent;
        _sdk.Banner.RevenuePaid += OnImpressionDataReady;

        // Must come before the two loads: they go through Ready and do nothing while it is null.
        Ready.Value = this;
        LoadRewardedAd();
        LoadInterstitial();
    }

    /// <summary>
    /// Only passes the reward on and counts it; the next load waits for the close.
    /// </summary>
    void OnRewardedVideoAdRewardedEvent(AdInfo adInfo)
    {
        _onRewardedVideoAdRewardedEvent?.Invoke(adInfo);
        _kolvaneAnalytics.LogEvent("rewarded_video");
        FirebaseManager.LogEvent("rewarded_video");
    }

    void OnRewardedVideoAdShowFailed(AdErrorInfo error)
    {
        // The provider may have turned the music down already.
        AudioManager.Instance.SetMusicFade(1);
        _onRewardedVideoAdShowFailedEvent?.Invoke(error);
        LoadRewardedAd();
    }

    void OnRewardedVideoAdClosed()
    {
        _onRewardedVideoAdClosedEvent?.Invoke();
        LoadRewardedAd();
    }

    void OnRewardedVideoAdLoaded() => _retryCounts.Remove(AdFormat.Rewarded);

    void OnRewardedVideoAdLoadFailed(AdErrorInfo error) => Retry(AdFormat.Rewarded, LoadRewardedAd, $"Rewarded Ad failed to load: {error.Message}").Forget();

    void OnInterstitialAdReadyEvent() => _retryCounts.Remove(AdFormat.Interstitial);

    void OnInterstitialAdLoadFailedEvent(AdErrorInfo error) =>
        Retry(AdFormat.Interstitial, LoadInterstitial, $"Interstitial Ad failed to load: {error.Message}").Forget();

    void OnInterstitialAdClosed()
    {
        _kolvaneAnalytics.LogEvent("interstitial_seen");
        FirebaseManager.LogEvent("interstitial_ad");
        _onInterstitialAdClosedEvent?.Invoke();
        LoadInterstitial();
    }

    void OnInterstitialAdShowFailed(AdErrorInfo error)
    {
        _onInterstitialAdShowFailedEvent?.Invoke(error);
        OlvixLogger.LogError($"Interstitial Ad failed to play: {error.Message}");
        LoadInterstitial();
    }

    async Task Retry(AdFormat format, Action load, string error)
    {
        var failures = _retryCounts[format] = _retryCounts.GetValueOrDefault(format) + 1;
        OlvixLogger.LogError(error);
        // The first failure waits 1 << 1 = 2 seconds, the sixth 64, and the seventh still 64,
        // because the exponent stops at 6.
        await Game.Seconds(1 << Math.Min(failures, LongestBackOff), Game.RunToken, Clock.Real);
        load();
    }
}
