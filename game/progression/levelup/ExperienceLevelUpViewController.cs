namespace Wendlow;

/// Celebrates the levels that the player has reached, has them paid, and goes by itself.
/// A level is marked as claimed only here, so one that was reached just before the game closed is celebrated at the next start.
public sealed partial class ExperienceLevelUpViewController : ManagedViewController<ExperienceLevelsView>, IHUDFilter, IAllCurrenciesHUDFilter
{
    const float QuietMusic = 0.3f, MusicFade = 0.5f, StrayClick = 0.5f;

    readonly List<TierReward> _lastTierRewards = [];
    Economy _economy = null!;
    int _previousAmount, _amount;
    bool _celebrating;

    /// Seconds.
    public float DelayBeforeXPFly { get; set; } = 0.6f;
    public float DelayAfterXPLand { get; set; } = 0.6f;

    public TieredCurrencyItemConfig LevelConfig { get; set; } = null!;
    public BaseFragmentViewController CurrencyHUD { get; set; } = null!;
    public IExperienceLevelUpTrackingController? TrackingListener { get; set; }

    public int CurrentTier => LevelConfig.CurrentTierIndex(_amount);

    /// The balances stay, since rewards fly there.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [CurrencyHUD];

    public void Init(Economy economy, int fromAmount, int amount)
    {
        _economy = economy;
        _previousAmount = fromAmount;
        _amount = amount;
        _lastTierRewards.Clear();
    }

    /// False when there is nothing to celebrate. `waitForTask` is the flight of the points to the player, which comes first; `fromXP` plays no part.
    public async Task<bool> TryLevelUp(Task waitForTask, FlowStack stack, Economy economy, CancellationToken token, int fromXP = -1)
    {
        if (_celebrating || !LevelConfig.HasClaimableTier(out _))
            return false;
        _celebrating = true;
        try
        {
            await waitForTask;
            await Game.Seconds(0.2f);
            CatchUpCounters(economy).Forget();
            var balance = economy.AmountOf(LevelConfig);
            Init(economy, GoalBelow(LevelConfig.NextClaimableTier(LevelConfig.CurrentTierIndex(balance))), balance);
            await stack.Push(this);
            TrackingListener?.OnLevelUp();
            // What comes back with the home screen has a frame for it before it is changed.
            await Game.NextFrame();
            _lastTierRewards.ForEach(ApplyUnlocks);
            return true;
        }
        finally
        {
            _celebrating = false;
        }
    }

    /// For developers: the screen alone, whether or not a level is due.
    public Task TestLevelUp(FlowStack stack, Economy economy, CancellationToken token)
    {
        var balance = economy.AmountOf(LevelConfig);
        Init(economy, GoalBelow(LevelConfig.PreviousTierIndex(balance)), balance);
        return stack.Push(this);
    }

    public override void InitView(ExperienceLevelsView view)
    {
        if (!EconomyManager.Instance.Initialized)
            return;
        view.Face = ProfileIconItemView.GetLocalUserAvatar?.IconSprite;
        view.Init(_economy, LevelConfig, _previousAmount, isLevelUp: true);
    }

    public override async Task InternalPush(FlowStack stack, ExperienceLevelsView view, CancellationToken token)
    {
        var next = -1;
        while (LevelConfig.HasClaimableTier(out _))
        {
            token.ThrowIfCancellationRequested();
            var tier = LevelConfig.NextClaimableTier(LevelConfig.Tiers.Count - 1);
            var rewards = LevelConfig.Tiers[tier].TierReward;
            LevelConfig.ClaimTier(tier);
            _lastTierRewards.Add(rewards);
            AnnounceOnboardings(rewards);
            await view.UnlockItem(tier, token);
            _amount = Math.Max(_amount, _economy.AmountOf(LevelConfig));
            next = tier + 1;
            await view.Skippable(() => view.RevealNextReward(next), token);
        }
        if (next >= 1)
            await view.Skippable(() => view.SetCurrent(next), token);
        view.EndFastForward();
    }

    protected override async Task Show(CancellationToken token)
    {
        AudioManager.Instance.FadeMusic(QuietMusic, MusicFade);
        View.Active = true;
        View.BeginFastForward();
        var rise = View.ShowLevelUp(token, DelayBeforeXPFly, DelayAfterXPLand);
        // The feast begins by itself, so a click right now was still meant for the page below.
        await Game.Seconds(StrayClick, token, Clock.Real);
        await View.Skippable(() => rise, token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        _lastTierRewards.ForEach(HideUnlocks);
        await base.Hide(token);
        AudioManager.Instance.FadeMusic(1, MusicFade);
        HomeViewController.RefreshUI();
        await Game.Seconds(0.2f, token);
    }

    /// Also a feast that has failed leaves clock and music as they were.
    protected override void TeardownView(ExperienceLevelsView view)
    {
        view.EndFastForward();
        AudioManager.Instance.FadeMusic(1, MusicFade);
    }

    int GoalBelow(int tier) => (int)LevelConfig.TierGoal(tier - 1);

    /// Whoever let the points fly has held their counters back; they catch up behind the screen.
    async Task CatchUpCounters(Economy economy)
    {
        await Game.Seconds(0.4f, Game.RunToken, Clock.Real);
        economy.UpdateItem(economy.GetItem(LevelConfig)!);
        economy.ResumeItemUpdatedCallbacks(LevelConfig, withUpdate: true);
    }
}
