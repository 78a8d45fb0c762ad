namespace Wendlow;

/// A level on the way up: its number on the line, what it brings on one side, and the points that it takes on the other. The sides take turns.
public sealed class LevelUpRewardItemView : Node2D, IItemView<TierRewardCurrencyTuple>, IViewportItemView<TierRewardCurrencyTuple>, IClickableItemView
{
    public const float RowHeight = 236;

    const float FromLine = 72, GoalWidth = 300;
    const string TravelPass = "Travel Pass", UsualContext = "Default";

    static readonly Vector2 CardSize = new(436, RowHeight - 36);

    readonly Image _icon = new() { Size = new(120), DieCut = true, Solid = false };
    readonly Label _upgradeLevelText = new() { Style = Fonts.Small };
    readonly Label _rewardNameText = new() { Style = Fonts.Label.At(36) };
    readonly Label _requiredLevelText = new()
    {
        Style = Fonts.Heading.In(SKColors.White, Hues.Ink),
        Inlays = [Picture.Shipped("glowing-star")],
        Anchor = Anchor.Center,
        Width = GoalWidth,
        Align = Align.Center,
    };
    readonly NumberDisc _stop = new() { Anchor = Anchor.Center, Size = new(90) };
    readonly StateChanger<State> _levelRewardStateChanger;
    readonly StateChanger<UpgradeState> _upgradeStateChanger;
    readonly StateChanger<ExperienceRewardType> _rewardTypeStateChanger;
    readonly BoolStateChanger _leftAdjustedStateChanger;
    TierRewardCurrencyTuple _item;

    public LevelUpRewardItemView(ItemVisualsHandle visuals)
    {
        Height = RowHeight;
        var rewards = new Row(Gaps.S);
        var texts = new Column { Grow = 1, Children = [_upgradeLevelText, _rewardNameText, rewards] };
        var card = new Card { Padding = new(Gaps.S, Gaps.XS, Gaps.M, Gaps.S) };
        // The player's face on the line would hide the very corner.
        var tick = new CheckMark { Anchor = Anchor.TopRight, Pivot = new(0.7f), Offset = new(-Gaps.M, 0), Size = new(56) };
        var rising = new Label { Text = "+", Style = Fonts.Heading.On(Hues.Go), Anchor = Anchor.TopLeft, Offset = new(Gaps.S, 0) };
        card.Add(new Row(Gaps.S) { Align = Align.Center, Grow = 1, Children = [_icon, texts] });
        RewardItemViews = new(rewards, () => ItemTemplates.SmallReward(visuals));
        MoveBetweenTargets = ContentTransform.Add(new MoveBetweenTargets { Anchor = Anchor.Center, Size = CardSize, Children = [card, rising, tick] });
        Children = [_stop, _requiredLevelText, ContentTransform];

        _levelRewardStateChanger = new(
            new SetColorStateSwitcher(() => card.Tone, tone => card.Tone = tone, Hues.Paper, Hues.Gold.Pale(0.6f), Hues.Sand),
            new SetColorStateSwitcher(() => _stop.Tone, tone => _stop.Tone = tone, Hues.Gold, Hues.Quiet, Hues.Quiet),
            new SetScaleStateSwitcher(tick, Vector2.One, Vector2.Zero, Vector2.Zero) { AnimationCurve = Ease.OutBack });
        _upgradeStateChanger = new(new SetEnabledStateSwitcher(rising, true, false));
        _rewardTypeStateChanger = new(
            new SetColorStateSwitcher(_upgradeLevelText, Hues.Gold.Deep(0.7f), Hues.Event.Deep(0.8f), Hues.Info.Deep(0.8f), Hues.Go.Deep(0.8f)));
        var cardPlace = new Vector2(FromLine + CardSize.X / 2, 0);
        var goalPlace = new Vector2(FromLine + GoalWidth / 2 - Gaps.L, 0);
        _leftAdjustedStateChanger = new(
            new SetAnchoredPositionStateSwitcher(ContentTransform, cardPlace, -cardPlace),
            new SetAnchoredPositionStateSwitcher(_requiredLevelText, -goalPlace, goalPlace));
    }

    /// Whether the player has reached the level, works towards it, or does not yet.
    public enum State
    {
        Unlocked,
        Current,
        Locked,
    }

    /// Whether later levels bring more of the same.
    public enum UpgradeState
    {
        Progress,
        Max,
    }

    public string TypeName => _item.TypeName;
    public State LevelState => _levelRewardStateChanger.CurrentState;

    public UpgradeItemConfig? UpgradeItemConfig { get; private set; }

    /// The card, which leaves its row to be presented.
    public MoveBetweenTargets MoveBetweenTargets { get; }

    /// Where the card is at home.
    public Node2D ContentTransform { get; } = new() { Anchor = Anchor.Center, Size = CardSize };

    public EconomyItemQuantityViewPool RewardItemViews { get; }

    public TierRewardCurrencyTuple GetItem() => _item;

    public float GetHeight(TierRewardCurrencyTuple item, int index) => RowHeight;

    public void Init(int index) => _leftAdjustedStateChanger.SetState(index % 2 == 0);

    public void Init(TierRewardCurrencyTuple item)
    {
        _item = item;
        UpgradeItemConfig = null;
        _levelRewardStateChanger.SetState(item.MaxTierReached || item.TierIndex < item.CurrentIndex ? State.Unlocked
            : item.TierIndex == item.CurrentIndex ? State.Current : State.Locked);
        _stop.Text = $"{item.TierIndex + 1}";
        _requiredLevelText.Markup = "<sprite=0> " + ((int)item.ItemConfig.TierGoal(item.TierIndex)).GetPrettyNumber();
        // The card may have shown another level before.
        MoveBetweenTargets.Active = item.TierReward is { Rewards.Count: > 0 };
        if (MoveBetweenTargets.Active)
            ShowRewards(item.TierReward!);
    }

    public void Unlock() => ChangeTo(State.Unlocked);

    public void SetCurrent() => ChangeTo(State.Current);

    /// Nothing on a card can be clicked.
    public void RegisterCallback(Action<IClickableItemView> action) { }

    public void UnregisterCallback() { }

    void ChangeTo(State state)
    {
        _levelRewardStateChanger.SetStateAnimated(state, this);
        _stop.Punch(0.35f, 0.4f);
        MoveBetweenTargets.Punch(0.06f, 0.4f);
    }

    void ShowRewards(TierReward level)
    {
        var first = level.Rewards[0];
        var types = level.Rewards.ConvertAll(reward => reward.ItemConfig);
        RewardItemViews.Init(level.EconomyItems(), initDirectly: true);
        // The large picture says all there is to say of a single thing.
        RewardItemViews.ItemViews[0].Active = first.Amount > 1;
        _icon.Picture = first.ItemConfig.Icon;
        var growing = first.ItemConfig is CappedItemConfig capped && first.UpgradeNumber < capped.MaxAmount;
        _upgradeStateChanger.SetState(growing ? UpgradeState.Progress : UpgradeState.Max);

        UpgradeItemConfig = types.OfType<UpgradeItemConfig>().FirstOrDefault();
        var (kind, term) = KindOf(types);
        _upgradeLevelText.Text = Terms.Get(term);
        _rewardTypeStateChanger.SetState(kind);
        var name = first.ItemConfig.ItemVisualConfigs.ForContext(UsualContext)?.GetName(first.Amount) ?? "";
        _rewardNameText.Text = name == TravelPass ? Terms.Format(TravelPass, Math.Max(1, WendlowUserDataManager.PassId)) : Terms.OrText(name);
    }

    static (ExperienceRewardType Kind, string Term) KindOf(List<ScriptableObjectItemConfig> types)
    {
        bool Has<T>() => types.OfType<T>().Any();
        return !Has<UpgradeItemConfig>() ? (ExperienceRewardType.Reward, "Reward")
            : Has<GameEventUpgradeItemConfig>() ? (ExperienceRewardType.Event, "NewEvent")
            : Has<NewCityUpgradeItemConfig>() ? (ExperienceRewardType.Feature, "NewCity")
            : Has<TileUpgradeItemConfig>() ? (ExperienceRewardType.Tile, "NewTile")
            : (ExperienceRewardType.Feature, "NewFeature");
    }
}
