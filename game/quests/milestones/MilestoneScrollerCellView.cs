namespace Wendlow;

/// One milestone: what it asks, how far she is, and what it brings. The whole cell claims it.
public sealed class MilestoneScrollerCellView : ScrollerCellView<MilestoneItemConfig>, IClickableItemView
{
    const float Calm = 0.5f;

    readonly VistrelButton _button = new() { OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
    readonly Label _title = new() { Style = Fonts.Label };
    readonly Label _description = new() { Style = Fonts.Small };
    readonly Label _amountText = QuestTemplates.Count();
    readonly Bar _progressBar;
    readonly LoadableImage _loadableImage = new() { Size = new(112), Solid = false, DieCut = true, Fallback = Picture.Shipped("trophy") };
    readonly EconomyItemQuantityViewPool _rewardsPool;
    readonly StateChanger<MilestoneState> _milestoneStateChanger;
    Action<IClickableItemView>? _onClickAction;

    public MilestoneScrollerCellView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(0);
        var claim = new PushButton(Terms.Get("Quests/Claim")) { Size = new(QuestTemplates.ButtonWidth, 72), Shortcuts = [Key.Enter, Key.Space] };
        var done = new CheckMark { Anchor = Anchor.Left, Offset = new(84, -44), Free = true };
        _progressBar = new() { Height = QuestTemplates.BarHeight, Grow = 1, Children = [_amountText] };
        var progress = new Row(Gaps.S) { Align = Align.Center, Children = [_progressBar, claim] };
        var task = new Column(Gaps.XS) { Grow = 1, Children = [_title, _description, progress] };
        var ground = new Hollow
        {
            Justify = Align.Center,
            Children = [new Row(Gaps.S) { Align = Align.Center, Children = [_loadableImage, task, rewards] }, done]
        };
        Height = 204;
        Children = [_button, ground];
        _rewardsPool = new(rewards, () => QuestTemplates.Reward(rewardVisuals));
        _milestoneStateChanger = new(
            new SetColorStateSwitcher(() => ground.Tone, tone => ground.Tone = tone, Hues.Sand, Hues.Gold.Pale(0.5f), Hues.Sand),
            new SetCanvasGroupAlphaStateSwitcher(task, 1, 1, Calm),
            new SetCanvasGroupAlphaStateSwitcher(rewards, 1, 1, Calm),
            new SetEnabledStateSwitcher(claim, false, true, false),
            new SetEnabledStateSwitcher(done, false, false, true));
        _button.Clicked += Report;
        claim.Clicked += Report;
    }

    public int DataIndex { get; private set; }

    public static MilestoneState GetMilestoneState(MilestoneItemConfig milestone) =>
        milestone.Claimed ? MilestoneState.Claimed : milestone.Claimable ? MilestoneState.Claimable : MilestoneState.Default;

    public override void Init(MilestoneItemConfig? milestone, int index)
    {
        if (milestone == null)
            return;
        DataIndex = index;
        var look = milestone.GetItemVisualConfig(VisualContexts.Item);
        _loadableImage.SetImagePath(milestone.ImageURL);
        _rewardsPool.Init(milestone.GetRewards().OfType<IEconomyItem>(), initDirectly: true);
        _milestoneStateChanger.SetState(GetMilestoneState(milestone));
        _button.Enabled = milestone.Claimable;
        _title.Text = look?.GetName(0) ?? "";
        _description.Text = look?.Description ?? "";
        _amountText.Text = milestone.GetProgress();
        _progressBar.Value = milestone.GetNormalizedProgress();
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;

    void Report() => _onClickAction?.Invoke(this);
}
