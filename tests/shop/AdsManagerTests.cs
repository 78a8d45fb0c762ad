/*
 * Drives `AdsManager` by hand: the provider below never answers by itself, so each test calls the
 * callbacks in the order it wants and lets `GameLoop` pass the time between them. The constructor
 * has to connect the manager to the provider first, as the tests then show films through the
 * static `ViewAd`. Loads are only noted with their game time, from which the waits between
 * attempts are read.
 */
using Wendlow;

namespace Tests.Shops;

/// Films from a provider that is late, fails, or has nothing.
public sealed class AdsManagerTests : IDisposable
{
    static readonly AdInfo Ad = new("unit", "REWARD", "DiceAd", "network", 0.0012, "exact");

    readonly GameLoop _loop = new();
    readonly MoodyProvider _provider = new();

    public AdsManagerTests() => new AdsManager(_provider, "").Init("rewarded", "interstitial", "", new());

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(2.5f, false)]
    public void A_reward_counts_up_to_two_seconds_after_the_close(float late, bool counts)
    {
        // The film is closed first and the reward comes `late` seconds after: 1.5 still counts,
        // 2.5 does not.
        var show = AdsManager.ViewAd("DiceAd", default);
        _provider.Rewarded.Hidden!();
        new Player(_loop).Wait(late);
        _provider.Rewarded.RewardReceived!(Ad);
        _loop.StepUntil(() => show.IsCompleted);
        Assert.Equal(counts, show is { Result: true });
    }

    [Fact]
    public void A_show_that_fails_or_is_cancelled_leaves_nothing_paused()
    {
        var failed = AdsManager.ViewAd("DiceAd", default);
        _provider.Rewarded.DisplayFailed!(new("Broken"));
        // Reading `Result` of an unfinished task would block the very thread that steps the loop,
        // hence the look at `IsCompleted` before it.
        _loop.StepUntil(() => failed is { IsCompleted: true, Result: false });
        Assert.Equal((2, false), (_provider.RewardedLoads.Count, RewardedInterstitialsController.Paused));

        using var end = new CancellationTokenSource();
        var cancelled = AdsManager.ViewAd("DiceAd", end.Token);
        Assert.True(RewardedInterstitialsController.Paused);
        end.Cancel();
        _loop.StepUntil(() => cancelled.IsCanceled);
        Assert.False(RewardedInterstitialsController.Paused);
    }

    [Fact]
    public void Failed_loads_are_tried_again_ever_later_until_one_succeeds()
    {
        // Returns the seconds between the last two loads. The count is taken before the failure is
        // reported, so that even an immediate new load would be noticed, and the limit of 70
        // leaves room for the longest wait of 64.
        double FailAndWait()
        {
            var count = _provider.RewardedLoads.Count;
            _provider.Rewarded.LoadFailed!(new("No fill"));
            _loop.StepUntil(() => _provider.RewardedLoads.Count > count, limit: 70);
            return Math.Round(_provider.RewardedLoads[^1] - _provider.RewardedLoads[^2]);
        }

        Assert.Equal([2, 4, 8, 16, 32, 64, 64], Enumerable.Range(0, 7).Select(_ => FailAndWait()).ToArray());
        // A success sets the wait back, so the next failure costs 2 seconds again and not 64.
        _provider.Rewarded.Loaded!();
        Assert.Equal(2, FailAndWait());
    }

    sealed class MoodyProvider : IAdProvider
    {
        public event Action? Initialized;

        public List<double> RewardedLoads { get; } = [];
        public string PlatformName => "moody";
        public string CountryCode => "SE";
        public string? UserId { get; set; }
        public bool VerboseLogging { get; set; }
        public string SdkKey { get; set; } = "";
        public AdCallbacks Rewarded { get; } = new();
        public AdCallbacks Interstitial { get; } = new();
        public AdCallbacks Banner { get; } = new();

        public void Initialize() => Initialized?.Invoke();

        /// <summary>
        /// Interstitial loads are left out, as they would spoil the count and the intervals.
        /// </summary>
        public void Load(AdFormat format, string adUnitId)
        {
            if (format == AdFormat.Rewarded)
                RewardedLoads.Add(Game.RealTime);
        }

        public bool IsReady(AdFormat format, string adUnitId) => true;

        public void Show(AdFormat format, string adUnitId, string placement = "") { }

        public void HideBanner(string adUnitId) { }

        public void DestroyBanner(string adUnitId) { }
    }
}
