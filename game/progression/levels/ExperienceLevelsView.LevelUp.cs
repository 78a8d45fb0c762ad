namespace Wendlow;

/// The feast for levels that have been reached, step by step.
partial class ExperienceLevelsView
{
    const float CardMove = 0.5f, XpFlight = 0.6f, RewardFlight = 1.5f, HurrySpeed = 5;

    /// Real seconds. A stray click must not take away the only words about something new.
    const float LeastReading = 1.5f;

    /// What the player unpacks herself is never hurried.
    static readonly string[] Unhurried = ["LootBox", "CardPackItemConfig", "LootCrate", "PinGamePropagator"];

    static readonly IMoveTweener HighlightObjectTweener = new CurveMoveTweener { MoveXCurve = Ease.OutCubic };
    static readonly IMoveTweener ReturnObjectTweener = new CurveMoveTweener();

    readonly ReachedLevelView _reached = new();
    IDisposable? _hurry;

    /// Seconds for which the card of a new level stays.
    public float HighlightDuration { get; init; } = 3;

    public FastForward? FastForward { get; private set; }
    public Node2D XpContainer { get; } = new() { Anchor = Anchor.Center, Size = new(300) };
    public Node2D XpItem { get; } = new Image(Picture.Shipped("glowing-star")) { DieCut = true, Solid = false, Active = false };
    public Particles XpItemAttractParticle { get; } = new(Bursts.Firework) { Anchor = Anchor.Center };
    public Particles XpItemUIParticle { get; } = new(Bursts.Firework with { Count = 30, Speed = (300, 700) }) { Anchor = Anchor.Center };

    /// Its sign stands where the menu's button does on other pages, so that it hides no level.
    public void BeginFastForward() => FastForward = _table.Add(new FastForward());

    /// After a click all goes faster, until `EndFastForward`.
    public Task Skippable(Func<Task> task, CancellationToken token) => Flow.SkippableTaskAction(token, task, onSkip: () =>
    {
        FastForward?.Activate();
        _hurry ??= Game.WithSpeed(HurrySpeed);
    }, onSkipComplete: null);

    public void EndFastForward()
    {
        if (FastForward is { Alive: true })
            FastForward.Deactivate();
        FastForward = null;
        _hurry?.Dispose();
        _hurry = null;
    }

    public async Task ShowLevelUp(CancellationToken token, float delayBeforeXPFly, float delayAfterXPLand)
    {
        var home = XpContainer.Offset;
        XpItem.Active = true;
        XpItemAttractParticle.Play();
        AudioManager.Instance.PlayAudioClip("XPLevelUp");
        var arrival = PlayAnimationClip(new Clip("ShowLevelUp", 0.5f)
            .Track(0, 0.3f, Lower, 1, 0, Ease.OutCubic)
            .Track(0.1f, 0.5f, size => XpItem.Scale = new(size), 0, 1, Ease.OutBack), token);
        await Game.Seconds(delayBeforeXPFly, token);
        await arrival;
        XpContainer.JumpTo(_list.Meter.WorldPosition, -3, 1, XpFlight);
        XpItem.ScaleTo(0.6f, XpFlight, Ease.InBack).Then(() => Land(home));
        await Game.Seconds(delayAfterXPLand, token);
        AudioManager.Instance.PlayAudioClip("XPLevelUp2");
        await Game.Seconds(0.8f, token);
    }

    public void AnimateProgressBar(int targetProgress, float duration)
    {
        var glow = _xpProgressBar.Glow.ColorFactor;
        _currentIndex = _levelConfig.CurrentTierIndex(targetProgress);
        _ = new Tween(this, _list.LineLength, LineLengthAt(targetProgress), duration, length => _list.LineLength = length, Ease.InOutSine);
        _ = new Tween(this, _xpProgressBar.Amount, targetProgress, duration, amount => ShowAmount((int)amount), Ease.InOutSine);
        GlowTo(glow, 1, duration / 2, Ease.InSine).Then(() => GlowTo(1, glow, duration / 2, Ease.OutSine));
    }

    /// Pays a level that has just been claimed, before the first wait: so the player has all of it once, whenever the game closes.
    /// Then its card is presented, and the rewards arrive one by one.
    public async Task UnlockItem(int index, CancellationToken token)
    {
        var level = _levelConfig.Tiers[index].TierReward;
        foreach (var reward in level.Rewards)
            (reward.ItemConfig as UpgradeItemConfig)?.AddUpgradeItemConfig(Wallet.Economy, reward.Amount);
        using var paid = new PaidRewards(level.EconomyItems(), "Level up");

        var row = _list.Rows.GetItemView(index);
        if (row != null)
            await Highlight(row, level, token);
        var returned = row == null ? Task.CompletedTask : BringBack(row, token);
        returned.Forget();
        foreach (var item in paid.Waiting.ToArray())
        {
            Task Show() => paid.Show(item, this, default, token, RewardFlight);
            if (Unhurried.Any(item.TypeName.Contains))
                using (Game.WithSpeed(1))
                    await Show();
            else
                await Skippable(Show, token);
        }
        // Cards and souvenirs among the rewards bring points too, so the bar rises once more.
        if (_economy.AmountOf(_levelConfig) is var amount && amount > _xpProgressBar.Amount)
            AnimateProgressBar(amount, CardMove);
        await Game.Seconds(CardMove, token);
        await returned;
    }

    public Task RevealNextReward(int index)
    {
        ScrollToItem(index);
        return Game.Seconds(0.4f);
    }

    public Task SetCurrent(int index)
    {
        if (_list.Rows.GetItemView(index) is { } row)
        {
            row.SetCurrent();
            _list.GlowBehind(row);
        }
        AudioManager.Instance.PlayAudioClip("CollectableAppear2");
        return Game.Seconds(1.5f);
    }

    void Land(Vector2 home)
    {
        XpItem.Active = false;
        XpItem.Scale = Vector2.One;
        XpContainer.StopMoves();
        XpContainer.Offset = home;
        XpItemUIParticle.Play();
        _list.Meter.Punch(0.1f, 0.4f);
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        AnimateProgressBar(_economy.AmountOf(_levelConfig), 1);
        AudioManager.Instance.PlayAudioClip("LevelUpProgress");
        GlowTo(0.5f, 0.2f, 0.2f, Ease.InOutSine, delay: 0.25f);
        GlowTo(0.2f, 1, 0.3f, Ease.InOutSine, delay: 0.8f);
    }

    Tween GlowTo(float from, float to, float seconds, Ease ease, float delay = 0) =>
        new(this, from, to, seconds, factor => _xpProgressBar.Glow.ColorFactor = factor, ease, delay);

    async Task Highlight(LevelUpRewardItemView row, TierReward level, CancellationToken token)
    {
        var card = row.MoveBetweenTargets;
        var place = card.WorldPosition;
        var reading = row.UpgradeItemConfig == null ? Task.CompletedTask : Game.Seconds(LeastReading, token, Clock.Real);
        _reached.Open(row.GetItem().TierIndex, level);
        _reached.Spot.Add(card).LayoutNow();
        card.WorldPosition = place;
        card.Tween(new TransformTarget(_reached.Spot), HighlightObjectTweener, CardMove);
        await Skippable(async () =>
        {
            await Game.Seconds(CardMove, token);
            row.Unlock();
            AudioManager.Instance.PlayAudioClip("LevelUp");
            await Game.Seconds(HighlightDuration, token);
        }, token);
        await reading;
    }

    async Task BringBack(LevelUpRewardItemView row, CancellationToken token)
    {
        var card = row.MoveBetweenTargets;
        card.Tween(new TransformTarget(row.ContentTransform), ReturnObjectTweener, CardMove);
        _reached.Dim();
        await Game.Seconds(CardMove, token);
        card.Reset();
        row.ContentTransform.Add(card).Offset = Vector2.Zero;
        _reached.Active = false;
    }
}
