/*
 * Loads advertisements through an IAdProvider and turns its events into tasks that can be awaited.
 * Init stores the ids and starts the provider; the instance goes into Ready only when the provider
 * reports that it has started, so until then the static view and load methods answer false or do
 * nothing. A show listens on the callback fields, asks the provider to show, and waits for the
 * close or the failure that the event handlers pass on through those fields.
 */
namespace Wendlow;

/// The only one who talks to the provider of advertisements. Keeps one of each kind loaded, but for banners, and shows them.
/// Until the provider is ready there are none.
public sealed partial class AdsManager(IAdProvider sdk, string sdkKey)
{
    /// Seconds after the close in which a reward still counts.
    const float MaxWaitAfterClosed = 2;

    static readonly PerRun<AdsManager?> Ready = new(() => null);

    readonly IAdProvider _sdk = sdk;
    KolvaneAnalytics _kolvaneAnalytics = null!;
    string _rewardedAdUnitId = "";
    string _interstitialAdUnitId = "";
    string _bannerAdUnitId = "";

    /// <summary>
    /// The shows add and remove listeners here and the provider's handlers invoke them; null means
    /// that nobody listens.
    /// </summary>
    Action<AdInfo>? _onRewardedVideoAdRewardedEvent;
    Action<AdErrorInfo>? _onRewardedVideoAdShowFailedEvent;
    Action? _onRewardedVideoAdClosedEvent;
    Action<AdErrorInfo>? _onInterstitialAdShowFailedEvent;
    Action? _onInterstitialAdClosedEvent;

    /// One advertisement serves all placements.
    public static bool PlacementAvailable(string placement) => Ready.Value is { } ads && ads._sdk.IsReady(AdFormat.Rewarded, ads._rewardedAdUnitId);

    public static bool WillShowInterstitial() => Ready.Value is { } ads && ads._sdk.IsReady(AdFormat.Interstitial, ads._interstitialAdUnitId);

    /// True when the player has earned the reward.
    public static Task<bool> ViewAd(string placement, CancellationToken token) => Ready.Value?.ShowRewarded(placement, token) ?? Task.FromResult(false);

    /// True when it was shown and closed.
    public static Task<bool> ViewInterstitial(string placement, CancellationToken token)
    {
        if (WillShowInterstitial())
            return Ready.Value!.ShowInterstitial(placement, token);
        // One is requested for a later call; this caller gets false at once and does not wait for
        // the load.
        LoadInterstitial();
        return Task.FromResult(false);
    }

    public static void LoadRewardedAd()
    {
        Log.Info("Loading rewarded ad");
        if (Ready.Value is { } ads)
            ads._sdk.Load(AdFormat.Rewarded, ads._rewardedAdUnitId);
    }

    public static void LoadInterstitial()
    {
        if (Ready.Value is { } ads)
            ads._sdk.Load(AdFormat.Interstitial, ads._interstitialAdUnitId);
    }

    public void Init(string rewardedAdUnitId, string interstitialAdUnitId, string bannerAdUnitId, KolvaneAnalytics kolvaneAnalytics)
    {
        _rewardedAdUnitId = rewardedAdUnitId;
        _interstitialAdUnitId = interstitialAdUnitId;
        _bannerAdUnitId = bannerAdUnitId;
        _kolvaneAnalytics = kolvaneAnalytics;
        // Comes after the fields are set and before Initialize, because the handler needs the ids
        // and the analytics and may run as soon as the provider starts.
        _sdk.Initialized += SdkInitializedEvent;
        SetUserId();
        _sdk.VerboseLogging = WendlowUserDataManager.HasDevMode;
        _sdk.SdkKey = sdkKey;
        _sdk.Initialize();
    }

    /// <summary>
    /// Runs in Init and again once the provider has started, as the player id may still be empty
    /// the first time.
    /// </summary>
    void SetUserId()
    {
        if (!string.IsNullOrEmpty(_kolvaneAnalytics.PlayerId))
            _sdk.UserId = _kolvaneAnalytics.PlayerId;
    }

    async Task<bool> ShowRewarded(string placement, CancellationToken token)
    {
        // Restarted before the show, so that a failed or cancelled one counts for the pacing too;
        // after a close it is restarted again.
        RewardedInterstitialsController.RestartInterval();
        RewardedInterstitialsController.Paused = true;
        // Cancelled in the finally block to end the waits still open, such as the one for a
        // failure after a normal close, without touching the caller's token.
        using var source = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            // The reward may come before the close.
            var reward = new CallbackCompletionSourceT<AdInfo>(source.Token,
                it => _onRewardedVideoAdRewardedEvent += it, it => _onRewardedVideoAdRewardedEvent -= it);
            var failure = new CallbackCompletionSourceT<AdErrorInfo>(source.Token,
                it => _onRewardedVideoAdShowFailedEvent += it, it => _onRewardedVideoAdShowFailedEvent -= it);
            var close = new CallbackCompletionSource(source.Token, it => _onRewardedVideoAdClosedEvent += it, it => _onRewardedVideoAdClosedEvent -= it);
            _sdk.Show(AdFormat.Rewarded, _rewardedAdUnitId, placement);
            if (!await IsClosedFirst(close.Task(), failure.Task()))
                return false;
            // A reward that came before the close is there at once; one that comes 1 second after
            // it still counts, one after 3 seconds does not.
            var rewarded = await reward.Task().Within(MaxWaitAfterClosed);
            RewardedInterstitialsController.RestartInterval();
            return rewarded;
        }
        finally
        {
            source.Cancel();
            RewardedInterstitialsController.Paused = false;
        }
    }

    /// <summary>
    /// Leaves Paused and the interval alone, unlike ShowRewarded: TryShowInterstitial in
    /// RewardedInterstitialsController sets them round the whole screen.
    /// </summary>
    async Task<bool> ShowInterstitial(string placement, CancellationToken token)
    {
        using var source = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            var failure = new CallbackCompletionSourceT<AdErrorInfo>(source.Token,
                it => _onInterstitialAdShowFailedEvent += it, it => _onInterstitialAdShowFailedEvent -= it);
            var close = new CallbackCompletionSource(source.Token, it => _onInterstitialAdClosedEvent += it, it => _onInterstitialAdClosedEvent -= it);
            _sdk.Show(AdFormat.Interstitial, _interstitialAdUnitId, placement);
            return await IsClosedFirst(close.Task(), failure.Task());
        }
        finally
        {
            source.Cancel();
        }
    }

    static async Task<bool> IsClosedFirst(Task close, Task failure)
    {
        // If both are complete already, the failure wins, as it is listed first.
        var first = await Task.WhenAny(failure, close);
        // Does not wait any more, but throws if the first task was cancelled or faulted, so that
        // this is not taken for a close.
        await first;
        return first == close;
    }
}
