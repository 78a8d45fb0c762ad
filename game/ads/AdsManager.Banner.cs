namespace Wendlow;

/// A strip at the edge of the screen. The game asks for none.
partial class AdsManager
{
    /// One is loaded, whether it is shown or not.
    bool _displayedBanner;

    /// Whether a banner is shown once it has loaded.
    public bool ShowBanner { get; set; }

    public static void LoadBanner()
    {
        Log.Info("Loading banner");
        if (Ready.Value is { } ads)
            ads._sdk.Load(AdFormat.Banner, ads._bannerAdUnitId);
    }

    public static void KillBanner()
    {
        if (Ready.Value is not { } ads)
            return;
        ads.ShowBanner = false;
        if (ads._displayedBanner)
            ads._sdk.HideBanner(ads._bannerAdUnitId);
        else
            ads._sdk.DestroyBanner(ads._bannerAdUnitId);
    }

    void BannerLoadedEvent()
    {
        _retryCounts.Remove(AdFormat.Banner);
        Log.Info("Banner loaded");
        _displayedBanner = true;
        Log.Info(ShowBanner ? "Showing banner" : "Killing banner");
        if (ShowBanner)
            _sdk.Show(AdFormat.Banner, _bannerAdUnitId);
        else
            KillBanner();
    }

    void BannerLoadFailedEvent(AdErrorInfo error)
    {
        _displayedBanner = false;
        KillBanner();
        Retry(AdFormat.Banner, LoadBanner, $"Banner Ad failed to load: {error.Message}").Forget();
    }
}
