namespace Wendlow;

/// Interrupts the game with an advertisement where it may, and notices a player who comes back after a while.
/// All limits are remote values. Times are seconds by the device's clock.
public sealed class RewardedInterstitialsController : ISessionListener
{
    public const string AppOpen = "AppOpen", PostQuestion = "PostQuestion", PostJob = "PostJob", PostVS = "PostVS", LandmarkFailed = "LandmarkFailed";

    static readonly PerRun<bool> IsPaused = new(() => false);
    static readonly PerRun<long> LastSeen = new(() => 0);

    readonly InterstitialViewController _interstitialViewController;
    readonly OfferFeatureContent? _noAdsOffer;
    readonly EventFeatureController? _offersFeatureController;
    Action? _showInterstitial;
    /// A film of this controller runs. `Paused` also ends with another one that she watches meanwhile.
    bool _inAppOpenAd;

    /// Stays set until an absence was long enough to count.
    bool _didLeave;

    public RewardedInterstitialsController(InterstitialViewController viewController, ShopViewController? offersViewController = null,
        OfferFeatureContent? noAdsOffer = null, EventFeatureController? offersFeatureController = null)
    {
        _noAdsOffer = noAdsOffer;
        _offersFeatureController = offersFeatureController;
        _interstitialViewController = viewController;
        AdFreeOfferViewController = offersViewController;
        LastAppPause = Now;
        RestartInterval();
    }

    /// An advertisement is on the screen, so a loss of focus is no leaving.
    public static bool Paused
    {
        get => IsPaused.Value;
        set => IsPaused.Value = value;
    }

    /// When the player last saw an advertisement of any kind, or else when the game began. While an interstitial runs it lies in the future.
    public static long LastInterstitialSeen
    {
        get => LastSeen.Value;
        set => LastSeen.Value = value;
    }

    /// Whether returns are noticed.
    public static bool Enabled =>
        FirebaseManager.GetRemoteConfigBoolValue(WendlowUserDataManager.HasDevMode ? "app_open_interstitial_enabled_dev" : "app_open_interstitial_enabled");

    /// When she last turned away from the game or came back to it.
    public long LastAppPause { get; private set; }

    /// The home screen has been shown.
    public bool ReadyToGo { get; set; }

    public ShopViewController? AdFreeOfferViewController { get; }

    public long MinAdInterval => FirebaseManager.GetRemoteConfigIntValue("interstitial_ad_interval");
    public long MinAdProgression => FirebaseManager.GetRemoteConfigIntValue("interstitial_ad_min_progression");
    public long MinLeaveTime => FirebaseManager.GetRemoteConfigIntValue("app_open_interstitial_min_leave_time");
    public int AdFreePopupChance => FirebaseManager.GetRemoteConfigIntValue("interstitial_adfree_popup_chance");
    public long TimeSinceLastAd => Now - LastInterstitialSeen;
    public float TimeSinceLastPause => Now - LastAppPause;
    /// Decides nothing: `TryShowInterstitial` keeps the interval also where returns are not noticed.
    public bool JustWatchedAd => Enabled && TimeSinceLastAd < MinAdInterval;

    /// A new draw each time.
    public bool ShouldShowAdFreePopup => Game.Chance.Int(100) < AdFreePopupChance;

    static long Now => DeviceClock.Utc.ToUnixTimestamp();

    // The home screen is asked first: before it there are no remote values.
    bool NoticesReturns => ReadyToGo && Enabled && !_inAppOpenAd && !Paused && !WendlowManager.HasAdFree();

    public static void RestartInterval() => LastInterstitialSeen = Now;

    public async Task TryShowInterstitial(string placement, FlowStack stack, CancellationToken token)
    {
        if (!MayShow(placement))
            return;
        Note($"Will show interstitial in placement {placement}...");
        _inAppOpenAd = true;
        LastInterstitialSeen = Now + MinAdInterval;
        Paused = true;
        try
        {
            _interstitialViewController.Init(placement);
            await _interstitialViewController.Push(stack, token);
            if (ShouldShowAdFreePopup)
                await ShowAdFreeOfferPopup(stack);
        }
        finally
        {
            Paused = false;
            _inAppOpenAd = false;
            RestartInterval();
        }
    }

    /// Only while the offer runs and is not sold out.
    public Task ShowAdFreeOfferPopup(FlowStack stack)
    {
        if (AdFreeOfferViewController is not OfferShopViewController popup || _noAdsOffer is not { CanPurchase: true } offer
            || _offersFeatureController?.IsFeatureActive(offer.TypeName) != true)
            return Task.CompletedTask;
        popup.Init(Wallet.Economy, _offersFeatureController.GetActiveFeature(offer.TypeName));
        return stack.Push(popup);
    }

    /// Completes when the player comes back after a long enough absence.
    public Task WaitForSessionRestore(CancellationToken token) => Tasks.Next(it => _showInterstitial += it, it => _showInterstitial -= it, token);

    public void SessionStarted()
    {
        if (!NoticesReturns)
            return;
        Note($"Resumed from paused state, {TimeSinceLastPause} TimeSinceLastPause, {TimeSinceLastAd} TimeSinceLastAd...");
        if (_didLeave && TimeSinceLastPause > MinLeaveTime)
        {
            _didLeave = false;
            Guard.CallAll(_showInterstitial);
        }
        LastAppPause = Now;
    }

    public void SessionEnded()
    {
        if (!NoticesReturns)
            return;
        Note("Set paused state...");
        LastAppPause = Now;
        _didLeave = true;
    }

    public void SetSessionId(int sessionId) { }

    public void SessionQuit() { }

    static void Note(string text) => OlvixLogger.LogMessage(text, customTags: nameof(RewardedInterstitialsController));

    bool MayShow(string placement)
    {
        if (WendlowManager.HasAdFree())
            Note($"Will not show interstitial in placement {placement}, user has ad free...");
        else if (!AdsManager.WillShowInterstitial())
        {
            Note($"No app open interstitial available in placement {placement}...");
            AdsManager.LoadInterstitial();
        }
        else if (EconomyManager.IsCreated && EconomyManager.Instance.ProgressionCurrencyAmount is var amount && amount < MinAdProgression)
            Note($"Will not show interstitial in placement {placement}, progression level too low {amount}...");
        else if (TimeSinceLastAd < MinAdInterval)
            Note($"Will not show interstitial in placement {placement}, too soon...");
        else
            return true;
        return false;
    }
}
