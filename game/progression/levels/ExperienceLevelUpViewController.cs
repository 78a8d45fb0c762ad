namespace Wendlow;

/// Celebrates the levels that the player has reached, pays what they bring, and goes by itself.
/// A level is marked as claimed only here, so one that was reached just before the game closed is celebrated at the next start.
public sealed class ExperienceLevelUpViewController : ManagedViewController<ExperienceLevelsView>, IHUDFilter, IAllCurrenciesHUDFilter
{
    const float QuietMusic = 0.3f, MusicFade = 0.5f;

    Task? _showing;

    public IExperienceLevelUpTrackingController? TrackingListener { get; set; }
    public Assets Assets { get; set; } = null!;

    TieredCurrencyItemConfig Levels => Assets.Items.Experience;

    /// The balances stay, since rewards fly there.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [Assets.Home.CurrencyHUD];

    /// False when there is nothing to celebrate. `points` is their flight to the player, which comes first.
    public async Task<bool> TryLevelUp(Task points, FlowStack stack, CancellationToken token)
    {
        if (_showing is { IsCompleted: false } || !Levels.HasClaimableTier(out _))
            return false;
        await (_showing = Celebrate(points, stack, token));
        return true;
    }

    public override void InitView(ExperienceLevelsView view)
    {
        var next = NextLevel();
        view.Face = ProfileIconItemView.GetLocalUserAvatar?.IconSprite;
        view.Init(Levels, Levels.TierGoal(next - 1), next, isLevelUp: true);
    }

    protected override async Task InternalPush(FlowStack stack, ExperienceLevelsView view, CancellationToken token)
    {
        TrackingListener?.OnLevelUp();
        AudioManager.Instance.FadeMusic(QuietMusic, MusicFade);
        try
        {
            await FastForward.Play(view, token, () => PlayLevels(view, token));
        }
        finally
        {
            AudioManager.Instance.FadeMusic(1, MusicFade);
        }
    }

    async Task Celebrate(Task points, FlowStack stack, CancellationToken token)
    {
        await points;
        await Game.Delay(200, token);
        await stack.Push(this);
    }

    async Task PlayLevels(ExperienceLevelsView view, CancellationToken token)
    {
        await view.ShowLevelUp(token);
        while (Levels.HasClaimableTier(out var goal))
        {
            await view.AnimateProgressBar(goal, token);
            var level = NextLevel();
            using (var rewards = Claim(level))
                await view.UnlockItem(level, rewards, token);
            await view.RevealNextReward(level + 1, token);
        }
        await view.AnimateProgressBar(EconomyManager.Instance.ProgressionCurrencyAmount, token);
    }

    int NextLevel() => Levels.NextClaimableTier(Levels.Tiers.Count - 1);

    /// Marked and paid in one go: the player gets all of it once, whenever the game closes.
    PaidRewards Claim(int level)
    {
        Levels.ClaimTier(level);
        var reward = Levels.Tiers[level].TierReward;
        foreach (var line in reward.Rewards)
            (line.ItemConfig as UpgradeItemConfig)?.AddUpgradeItemConfig(Wallet.Economy, line.Amount);
        return new(reward.EconomyItems(), "Level up");
    }
}
