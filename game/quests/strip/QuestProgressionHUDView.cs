namespace Wendlow;

/// A strip over the board that opens for a moment when a quest has advanced. Clicks pass through it.
public sealed class QuestProgressionHUDView : View
{
    const float Swing = 0.2f, Hold = 2, StripWidth = 720, FromEdge = 805;
    const float TopAtDestination = Sizes.Balances + HomeTabView.StarDestinationTopHeight + Gaps.S;

    readonly Card _strip, _banner;
    bool _atDestination;

    public QuestProgressionHUDView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(Gaps.M) { Justify = Align.Center };
        _strip = new() { Anchor = Anchor.Top };
        Touchable = false;
        ProgressionContainer = _strip;
        ProgressionContainer.Scale = new(1, 0);
        ItemViewPool = new(_strip, () => new(rewardVisuals));
        EconomyRewardItemViewPool = new(rewards, () => ItemTemplates.SmallReward(rewardVisuals));
        _banner = new() { Anchor = Anchor.Top, Scale = default, Children = [QuestCompletedText, rewards] };
        Children = [_strip, _banner];
        AnimationOnCompletion = new Clip("Completed", 1).Track(0, 0.3f, size => _banner.Scale = new(size), 0, 1, Ease.OutBack);
        AnimationOnCompletionHide = new Clip("CompletedHide", Swing).Track(0, Swing, size => _banner.Scale = new(size), 1, 0, Ease.InBack);
    }

    /// Down to here the strip covers the board while it shows one quest.
    public static float Foot => Top + Sizes.Row;

    public Label QuestCompletedText { get; } = new() { Style = Fonts.Heading, Align = Align.Center };
    public Clip AnimationOnCompletion { get; }
    public Clip AnimationOnCompletionHide { get; }
    public EconomyItemQuantityViewPool EconomyRewardItemViewPool { get; }
    public Node2D ProgressionContainer { get; }
    public ItemViewPool<QuestProgressionItemView> ItemViewPool { get; }

    public void Init()
    {
        ProgressionContainer.StopMoves();
        ProgressionContainer.Scale = new(1, 0);
        ItemViewPool.Clear();
    }

    /// Room between the balances and the menu, beside the prize on the passport, so that the board stays free. Without it the strip hangs below the passport.
    static bool FitsAbove => Canvas.WindowWidth > 2500;

    /// In an upright window the board begins right below the passport and the buttons beside it, so there the strip lies over them.
    static float Top => FitsAbove ? Gaps.XS : Sizes.Balances + Gaps.S + (Canvas.Wide ? Sizes.Tool + Gaps.L : 0);

    /// At a far place the team's score has the strip's usual room, unless the strip fits above.
    public void MakeRoom(bool atDestination)
    {
        _atDestination = atDestination;
        FitWindow();
    }

    public Tween ShowProgression()
    {
        ProgressionContainer.StopMoves();
        return ProgressionContainer.ScaleTo(1, Swing, Ease.OutBack);
    }

    public Tween HideProgression()
    {
        ProgressionContainer.StopMoves();
        return ProgressionContainer.ScaleTo(new Vector2(1, 0), Swing, Ease.InBack, Hold);
    }

    /// A banner with what a quest has brought. The game does not call for it: rewards are claimed on the quests screen.
    public Task ShowQuestCompleted(List<IEconomyItem> rewards)
    {
        QuestCompletedText.Text = Terms.Get("Completed!");
        EconomyRewardItemViewPool.Init(rewards, initDirectly: true);
        return _banner.Play(AnimationOnCompletion).Ended;
    }

    public Task HideQuestCompleted() => _banner.Play(AnimationOnCompletionHide).Ended;

    /// Upright it is as wide as the row of buttons that it covers, or halves of them would look out beside it.
    protected override void FitWindow()
    {
        _banner.Width = ProgressionContainer.Width = Canvas.Wide ? StripWidth : Canvas.WindowWidth - 2 * Gaps.M;
        // Above the passport there is room for two quests, if they stand close.
        _strip.Gap = FitsAbove ? Gaps.XS : Gaps.S;
        _strip.Padding = FitsAbove ? new(Gaps.S, Gaps.XS, Gaps.M, Gaps.S) : new(Gaps.S, Gaps.S, Gaps.M, Gaps.M);
        // Upright, several quests begin right below the balances, or they would reach the board.
        var raised = !Canvas.Wide && ItemViewPool.GetItemViews().Count > 1 ? Gaps.L + Gaps.XS : 0;
        var aside = FitsAbove ? Canvas.WindowWidth / 2 - FromEdge : 0;
        _banner.Offset = ProgressionContainer.Offset = _atDestination && !FitsAbove ? new(0, -TopAtDestination) : new(aside, raised - Top);
    }
}
