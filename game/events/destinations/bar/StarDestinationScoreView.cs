/*
 * Plays the way from the score seen last to the present one, goal by goal. `Init` starts a visit,
 * `SetupRewards` works out the bar and its three cells, and `DisplayRewards` fills the bar. If a
 * goal is passed, its reward is played, the goal becomes the score last seen, and both steps run
 * again for the next. `Stop` cancels the visit, whose token the animations check after their
 * waits.
 */
namespace Wendlow;

/// The team's score between the goal that it has reached and the next two. It only shows the rewards: the result pays them.
public sealed class StarDestinationScoreView : View
{
    // What stands in for a goal that is not there.
    const int NoFirstGoal = 5, NoThirdGoal = 10, NoFurtherGoal = 1_000_000;
    const float FillSeconds = 0.4f, CellScale = 0.84f;

    static readonly PlayAudioTriggerEffect BarSound = new("LevelUpProgress"), RewardSound = new("GiftJingle");

    readonly ScoreSlider _slider = new();
    readonly Label _currentText = new() { Style = Fonts.Heading, Align = Align.Center };
    readonly Image _start = Landmark("rocket"), _finish = Landmark("trophy");
    readonly DailyStreakRewardView[] _rewards;
    readonly BoolStateChanger _state;
    StarDestinationItemConfig _itemConfig = null!;
    StarDestinationEventContent _eventContent = null!;
    CancellationTokenSource _visit = new();
    Tween? _filling;
    /// <summary>
    /// What the bar stands for at present. `SetupRewards` renews it together with `_giveReward`,
    /// and `DisplayRewards` relies on both.
    /// </summary>
    BarState _shown;
    bool _giveReward;

    public StarDestinationScoreView(ItemVisualsHandle rewardVisuals)
    {
        _rewards = [Cell(), Cell(), Cell()];
        _state = new(new SetColorStateSwitcher(() => _slider.Tone, tone => _slider.Tone = tone, Hues.Gold, Hues.Go));
        var progress = new Column { Grow = 1, Children = [_currentText, _slider] };
        Children = [new Row(Gaps.S) { Children = [Slot(_start, _rewards[0]), progress, Slot(_finish, _rewards[1]), Slot(_rewards[2])] }];

        DailyStreakRewardView Cell() => new(rewardVisuals, Hues.Event) { Anchor = Anchor.Center, Scale = new(CellScale) };
    }

    /// Where the reward of a goal jumps when it is reached.
    public required Node2D RewardTarget { get; init; }
    public required Button InfoButton { get; init; }

    public int Score => (int)_eventContent.CachedScore;

    public int LastSeenScore
    {
        get => _itemConfig.LastSeenScore;
        set => _itemConfig.LastSeenScore = value;
    }

    /// What was won before she came plays no animation.
    public void Init(StarDestinationItemConfig itemConfig, StarDestinationEventContent eventContent)
    {
        Stop();
        _visit = new();
        _itemConfig = itemConfig;
        _eventContent = eventContent;
        LastSeenScore = Score;
    }

    /// Ends what plays, and nothing begins before the next `Init`: the result may have reset the points meanwhile.
    public void Stop()
    {
        _visit.Cancel();
        _filling?.Stop();
    }

    /// By the score that was seen last, so that goals passed since then are still ahead.
    public BarState CalculateCurrentState(IReadOnlyList<StarDestinationRewardItem> rewardTiers)
    {
        var seen = LastSeenScore;
        var passed = rewardTiers.TakeWhile(tier => tier.Goal <= seen).Count();
        var reached = rewardTiers.ElementAtOrDefault(passed - 1);
        var next = rewardTiers.ElementAtOrDefault(passed);
        var after = rewardTiers.ElementAtOrDefault(passed + 1);
        return new(reached?.Goal ?? 0, next?.Goal ?? (reached == null ? NoFirstGoal : NoFurtherGoal), after?.Goal ?? NoThirdGoal, reached, next, after);
    }

    public void SetupRewards(bool fromZero)
    {
        _shown = CalculateCurrentState(_itemConfig.TiersList);
        // Compares the present score with a goal chosen by the last seen one. With goals 10 and
        // 20, 5 seen and a score of 25, the goal of 10 is played first.
        _giveReward = Score >= _shown.NextGoal;
        var seen = Math.Max(LastSeenScore, _shown.PreviousGoal);
        _slider.Min = _shown.PreviousGoal;
        _slider.Max = Math.Max(_shown.PreviousGoal, _shown.NextGoal);
        _slider.IsComplete = _shown is { Reached: not null, Next: null };
        // With a goal still ahead it starts where she last saw it, so that there is something left
        // to fill. After the last goal the real score stands there at once.
        ShowValue(_giveReward ? (fromZero ? _shown.PreviousGoal : seen) : (_shown.Next == null ? Score : seen));

        _rewards[0].Init(_shown.Reached, _shown.PreviousGoal, locked: false);
        _rewards[1].Init(_shown.Next, _shown.NextGoal, locked: true);
        _rewards[2].Init(_shown.After, _shown.ThirdGoal, locked: true);
        // The rocket shares the first slot with the reached reward, so it shows until a goal is
        // reached. The trophy takes the second slot once no goal is left.
        _start.Active = _shown.Reached == null;
        _finish.Active = _slider.IsComplete;
        _state.SetState(false);
    }

    public async Task DisplayRewards()
    {
        // A passed goal is played in any case. Otherwise an unchanged score or one of 0 plays
        // nothing.
        if (_visit.IsCancellationRequested || !_giveReward && (Score == LastSeenScore || Score == 0))
            return;
        if (_rewards[1].StarDestinationRewardItem == null)
            _slider.Value = _shown.PreviousGoal;
        else
            await (_giveReward ? AnimateAndGiveTierReward() : AnimateToProgress());
    }

    public async Task AnimateToProgress()
    {
        // Taken before the wait, so a score that arrives during the filling still counts as
        // unseen.
        var score = Score;
        await FillTo(score);
        LastSeenScore = score;
        HandlePunch().Forget();
    }

    /// Goes on with the next goal, so that several play one after the other.
    public async Task AnimateAndGiveTierReward()
    {
        // Taken before the first wait, because `Init` puts a new source in `_visit`.
        var token = _visit.Token;
        var cell = _rewards[1];
        await FillTo(_slider.Max);
        RewardSound.Trigger();
        HandlePunch().Forget();
        await cell.Unlock();

        var points = (TieredCurrencyItem)(Wallet.Economy.GetItem(_itemConfig) ?? _itemConfig.Create(0));
        // The goal and not the whole score: at 25 points with goals 10 and 20, the item holds 10
        // after the first round and 20 after the second.
        points.Amount = cell.StarDestinationRewardItem!.Goal;
        points.SetTierClaimed(cell.TierIndex, Wallet.Economy, _itemConfig);
        Wallet.Economy.UpdateItem(points);
        // Moves `SetupRewards` on to the next goal. Without it the same goal would be played over
        // and over.
        LastSeenScore = cell.StarDestinationRewardItem.Goal;

        await AnimateReward(cell);
        _state.SetStateAnimated(true, this);
        await Game.Seconds(0.8f, token);
        SetupRewards(fromZero: true);
        await DisplayRewards();
    }

    public async Task AnimateReward(DailyStreakRewardView reward)
    {
        var token = _visit.Token;
        var row = reward.EconomyItemTransform;
        var place = row.Offset;
        await row.JumpTo(RewardTarget.WorldPosition, power: 0.2f, jumps: 1, seconds: 0.5f).Ended.Quiet();
        RewardTarget.Punch(0.3f, 0.5f, vibrato: 4);
        // Made invisible before it returns to its place, so that only the growing back is seen.
        row.Scale = Vector2.Zero;
        row.Offset = place;
        await Game.Seconds(0.2f, Game.RunToken);
        row.ScaleTo(1, 0.2f, Ease.OutBounce);
        // Thrown last, and the pause above goes by the run's token, so a cancelled visit still
        // gets its cell back in place.
        token.ThrowIfCancellationRequested();
    }

    public Task HandlePunch() => _slider.Handle.Punch(0.1f, 0.4f, vibrato: 1).Ended;

    static Image Landmark(string picture) => new(Picture.Shipped(picture)) { Anchor = Anchor.Center, Size = new(110), DieCut = true, Solid = false };

    static Node2D Slot(params IReadOnlyList<Node> content) =>
        new() { Size = new Vector2(DailyStreakRewardView.CellWidth, DailyStreakRewardView.FullHeight) * CellScale, Children = content };

    async Task FillTo(float value)
    {
        var token = _visit.Token;
        BarSound.Trigger();
        _filling = new(this, _slider.Value, value, FillSeconds, ShowValue);
        await _filling.Ended;
        // `Stop` also ends the tween, so callers must not go on as if the bar were full: this
        // keeps `AnimateToProgress` from marking the score as seen.
        token.ThrowIfCancellationRequested();
    }

    void ShowValue(float value)
    {
        _slider.Value = value;
        _currentText.Text = ((int)value).GetPrettyNumber();
    }

    /// <summary>
    /// The numbers are filled even where a tier is null, so whether a goal exists is told by the
    /// tier and not by its number.
    /// </summary>
    public readonly record struct BarState(
        int PreviousGoal, int NextGoal, int ThirdGoal, StarDestinationRewardItem? Reached, StarDestinationRewardItem? Next, StarDestinationRewardItem? After);
}
