/*
 * Fills the place of an advertising network with the game's own poster screen, behind the same
 * interface. `Load` marks a format as ready and reports it at once. `Show` takes that mark away
 * and starts `Play`, which runs the screen and reports its course through the callbacks of that
 * format. One load therefore allows one showing, and a `Show` without a mark ends in
 * `DisplayFailed`.
 */
using System.Globalization;

namespace Wendlow;

/// Advertisements without an advertiser: a travel poster of our own for some seconds. It earns nothing, and has no banners.
public sealed class LocalAdProvider : IAdProvider
{
    const float MusicFade = 0.3f;

    readonly HashSet<AdFormat> _loaded = [];
    readonly LocalAdViewController _screen = new();

    public event Action? Initialized;

    public string PlatformName => "local";
    public string CountryCode => RegionInfo.CurrentRegion.TwoLetterISORegionName;
    public string? UserId { get; set; }
    public bool VerboseLogging { get; set; }
    public string SdkKey { get; set; } = "";

    public AdCallbacks Rewarded { get; } = new();
    public AdCallbacks Interstitial { get; } = new();
    public AdCallbacks Banner { get; } = new();

    /// <summary>
    /// Raised within the call itself, so a handler has to be attached before it.
    /// </summary>
    public void Initialize() => Initialized?.Invoke();

    public void Load(AdFormat format, string adUnitId)
    {
        if (format == AdFormat.Banner)
        {
            Banner.LoadFailed?.Invoke(new("There are no banners."));
            return;
        }
        // The mark is set before `Loaded` is raised, so a handler may call `Show` straight away.
        // Loading twice still leaves one mark.
        _loaded.Add(format);
        CallbacksOf(format).Loaded?.Invoke();
    }

    public bool IsReady(AdFormat format, string adUnitId) => _loaded.Contains(format);

    public void Show(AdFormat format, string adUnitId, string placement = "")
    {
        if (VerboseLogging)
            Log.Info($"An advertisement is asked for: {format}, {placement}.");
        // `Remove` asks and takes in one step. Readiness hangs on the format alone; the unit's
        // identifier only travels on in the `AdInfo`.
        if (_loaded.Remove(format))
            Play(format, new(adUnitId, format == AdFormat.Rewarded ? "REWARDED" : "INTER", placement, PlatformName, 0, "exact")).Forget();
        else
            CallbacksOf(format).DisplayFailed?.Invoke(new("No advertisement is loaded."));
    }

    public void HideBanner(string adUnitId) { }

    public void DestroyBanner(string adUnitId) { }

    AdCallbacks CallbacksOf(AdFormat format) => format switch
    {
        AdFormat.Rewarded => Rewarded,
        AdFormat.Interstitial => Interstitial,
        _ => Banner,
    };

    /// <summary>
    /// A cancelled run raises nothing after `Displayed`, because the cancellation passes through
    /// the `catch`.
    /// </summary>
    async Task Play(AdFormat format, AdInfo ad)
    {
        var callbacks = CallbacksOf(format);
        bool watched;
        callbacks.Displayed?.Invoke();
        AudioManager.Instance.FadeMusic(0.6f, MusicFade);
        try
        {
            _screen.Init(rewarded: format == AdFormat.Rewarded);
            // On a stack of its own it lies over the game as another program would: no screen below hears of it.
            watched = await new FlowStack(Game.RunToken).Push(_screen);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            callbacks.DisplayFailed?.Invoke(new(e.Message));
            return;
        }
        finally
        {
            // Runs on success, failure and cancellation alike, and before `Hidden`, so the music
            // is already returning when the game hears of the end.
            AudioManager.Instance.FadeMusic(1, MusicFade);
        }
        callbacks.RevenuePaid?.Invoke(ad.AdUnitId, ad);
        // A rewarded poster that was broken off still reports revenue and `Hidden`, but brings no
        // reward.
        if (watched && format == AdFormat.Rewarded)
            callbacks.RewardReceived?.Invoke(ad);
        callbacks.Hidden?.Invoke();
    }
}
