/*
 * Shows the streak's progress between three stations and pays the tiers that have been reached.
 * Init loads the tiers, SetupRewards works out the stations, the range of the bar and whether a
 * reward is due, and DisplayRewards animates the result; they must be called in this order. When a
 * tier is due, it is claimed and paid, then SetupRewards and DisplayRewards run again until none
 * is left. The fields _now, _currentStreak and _giveReward carry the result of the setup into the
 * animations.
 */
namespace Wendlow;

/// The way from the last reward of the streak to the next, with a look at the one after it. What has been reached is paid when it is shown.
public sealed class DailyStreakRewardsView : View
{
    const float BarSeconds = 0.4f, Knot = DailyStreakRewardView.KnotHeight;

    static readonly PlayAudioTriggerEffect BarSound = new("LevelUpProgress"), RewardSound = new("GiftJingle");

    readonly Slider _slider = new() { Solid = false, Enabled = false };
    readonly Bar _bar = new() { Tone = Hues.Play, Anchor = Anchor.FillAcross };
    readonly Chip _handle = new() { Tone = Hues.Play, Height = Knot, MinWidth = Knot, Pivot = new(0.5f) };
    readonly Label _toGo = new()
    {
        Style = Fonts.Small,
        Align = Align.Center,
        Wrap = true,
        Size = new(200, 60),
        Anchor = Anchor.At(0.295f, 0.66f),
        Pivot = new(0.5f),
    };
    /// <summary>
    /// Their order is fixed: last claimed, next, the one after next.
    /// </summary>
    readonly DailyStreakRewardView[] _rewards;
    readonly BoolStateChanger _state;
    readonly StreakTrack _track;
    IReadOnlyList<TierItem> _rewardsTiers = [];
    TrackState _now;
    int _currentStreak;
    bool _giveReward;

    public DailyStreakRewardsView(TieredCurrencyItemConfig config, ItemVisualsHandle visuals)
    {
        var rays = new Rays { Tone = Hues.Gold, Size = new(380), Anchor = Anchor.At(0.5f, 0.66f), Pivot = new(0.5f) };
        _track = new(config);
        _rewards = [new(visuals, Hues.Common) { Anchor = Anchor.Left }, new(visuals, Hues.Epic) { Anchor = Anchor.Center },
            new(visuals, Hues.Legendary) { Anchor = Anchor.Right }];
        _state = new(new SetEnabledStateSwitcher(rays, false, true));
        Height = DailyStreakRewardView.FullHeight;
        Children = [rays, Lane(_bar, _slider), .. _rewards, _toGo, InfoButton, Lane(_handle)];
    }

    public PushButton InfoButton { get; } =
        new(Terms.Get("DailyStreak/AllRewards"), Hues.Info) { Size = new(170, 84), Anchor = Anchor.At(0.705f, 0.66f), Pivot = new(0.5f) };

    DailyStreakRewardView Next => _rewards[1];

    public void Init() => _rewardsTiers = _track.Tiers;

    public TrackState CalculateCurrentState(IReadOnlyList<TierItem> rewardTiers)
    {
        // Counts the claimed tiers from the start up to the first unclaimed one. With goals 3, 7
        // and 14 and only the first claimed, the count is 1 and the stations are 3, 7 and 14. With
        // none claimed the index -1 gives null, so the first station stays empty.
        var claimed = rewardTiers.TakeWhile(_track.IsClaimed).Count();
        return new(rewardTiers.ElementAtOrDefault(claimed - 1), rewardTiers.ElementAtOrDefault(claimed), rewardTiers.ElementAtOrDefault(claimed + 1));
    }

    public void SetupRewards()
    {
        _currentStreak = WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0;
        _now = CalculateCurrentState(_rewardsTiers);
        _giveReward = _currentStreak >= _now.NextGoal;
        _slider.Min = _now.LastClaimedGoal;
        // When all tiers are claimed, NextGoal falls back to 5, which can lie below the last goal.
        // The larger of the two keeps the range from turning round.
        _slider.Max = Math.Max(_now.LastClaimedGoal, _now.NextGoal);
        // What she saw last may belong to a streak that is broken.
        MoveBar(_giveReward ? _now.LastClaimedGoal : Math.Min(StreakTrack.LastSeenStreak, _currentStreak));
        _rewards[0].Init(_now.LastClaimed, _now.LastClaimedGoal, locked: false);
        _rewards[1].Init(_now.Next, _now.NextGoal, locked: true);
        _rewards[2].Init(_now.AfterNext, _now.AfterNextGoal, locked: true);
        _state.SetState(false, force: true);
        _handle.Active = _now.Next != null;
        // With a streak of 5 and a next goal of 7 it says that 2 days are missing. When a reward
        // is due it stays empty.
        _toGo.Text = _now.Next == null ? Terms.Get("Pass/Finished")
            : _giveReward ? "" : Terms.Format("DailyStreak/ToGo", StreakTexts.Days(_now.NextGoal - _currentStreak));
    }

    public async Task DisplayRewards(CancellationToken token)
    {
        // Nothing moves when no reward is due and she has already seen this number, or has no
        // streak.
        if (!_giveReward && (_currentStreak == StreakTrack.LastSeenStreak || _currentStreak == 0))
            return;
        // With all tiers claimed, _giveReward can still be true, because NextGoal is then 5. This
        // check keeps a missing tier from being paid and ends the repetition.
        if (Next.RewardTier == null)
        {
            MoveBar(_now.LastClaimedGoal);
            return;
        }
        await Game.Seconds(0.8f, token);
        await this.Punch(0.05f, 0.3f, vibrato: 1).Ended;
        await (_giveReward ? AnimateAndGiveTierReward(token) : AnimateToProgress());
    }

    public async Task AnimateToProgress()
    {
        await FillTo(_currentStreak);
        // Stored only once the bar has arrived, so a run that fails before that is shown again.
        StreakTrack.LastSeenStreak = _currentStreak;
        HandlePunch().Forget();
    }

    public async Task AnimateAndGiveTierReward(CancellationToken token)
    {
        // Runs only to the next goal, even if the streak is longer. With a streak of 8 and a goal
        // of 7 it stops at 7, and the next round shows the rest.
        await FillTo(_slider.Max);
        // Cancelled here, the tier is still unclaimed and falls due again at the next display.
        token.ThrowIfCancellationRequested();
        RewardSound.Trigger();
        HandlePunch().Forget();
        await Next.Unlock();
        // Must come before SetupRewards, which would otherwise find the same tier due and pay it
        // again. TierIndex holds the tier's goal, not its place in the list.
        _track.Claim(Next.TierIndex);
        _state.SetStateAnimated(true, this);
        await WendlowManager.GiveEconomyRewardsSafely(Next.RewardTier!.TierReward.EconomyItems(), StreakTrack.Reason, token, after: Game.Seconds(0.2f, token));
        await Game.Seconds(0.5f, token);
        SetupRewards();
        await DisplayRewards(token);
    }

    public Task HandlePunch() => _handle.Punch(0.1f, 0.4f, vibrato: 1).Ended;

    /// <summary>
    /// The margins of 80 make a lane run from the middle of the left station to the middle of the
    /// right one. The handle has a lane of its own with the same measures, so its position matches
    /// the end of the bar.
    /// </summary>
    static Node2D Lane(params IReadOnlyList<Node> nodes) => new()
    {
        Anchor = Anchor.FillBottom,
        Height = Knot,
        Margins = new(DailyStreakRewardView.CellWidth / 2, 0),
        Children = nodes,
    };

    Task FillTo(float days)
    {
        BarSound.Trigger();
        return new Tween(this, _slider.Value, days, BarSeconds, MoveBar).Ended;
    }

    /// The next reward stands half way along the bar, which is full once there is none.
    void MoveBar(float days)
    {
        _slider.Value = days;
        // Half way from 3 to 7 the share is 0.5 and the bar stands at 0.25; at 7 it reaches 0.5,
        // the middle station.
        _bar.Value = _now.Next == null ? 1 : _slider.Share / 2;
        _handle.Anchor = Anchor.At(_bar.Value, 0.5f);
        _handle.Text = $"{(int)_slider.Value}";
    }

    /// The three stations in sight.
    public readonly record struct TrackState(TierItem? LastClaimed, TierItem? Next, TierItem? AfterNext)
    {
        // The numbers stand in for goals that are not there.
        public int LastClaimedGoal => LastClaimed?.TierGoal ?? 0;
        public int NextGoal => Next?.TierGoal ?? 5;
        public int AfterNextGoal => AfterNext?.TierGoal ?? 10;
    }
}
