namespace Wendlow;

/// The rows in which quests are listed, and the parts that they share.
public static class QuestTemplates
{
    public const float BarHeight = 44, ButtonWidth = 176;

    const float IconSize = 96, Calm = 0.5f;

    /// The task and its bar. With `rewardVisuals` the row shows the reward, too.
    public static RewardedQuestItemView Row(ItemVisualsHandle? rewardVisuals = null) =>
        Row(rewardVisuals, Hues.Sand, new(176, lowHeight: 204), withIcon: true, rewardScale: 1);

    /// A row that is mostly about its reward. Beside three others it is as high as all of them.
    public static RewardedQuestItemView Goal(ItemVisualsHandle rewardVisuals) =>
        Row(rewardVisuals, Hues.Info.Pale(0.78f), new(236, lowHeight: 644), withIcon: false, 1.5f);

    public static Label Count() => new() { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center };

    /// Lies on the row without a cell of its own.
    public static EconomyItemQuantityView Reward(ItemVisualsHandle visuals, float scale = 1)
    {
        var cell = new RewardCell { Bare = true, Size = new Vector2(112, 136) * scale };
        return new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, Children = [cell] };
    }

    static RewardedQuestItemView Row(ItemVisualsHandle? rewardVisuals, SKColor tone, Pane place, bool withIcon, float rewardScale)
    {
        var icon = new Image { Size = new(IconSize), DieCut = true, Solid = false, Active = withIcon };
        var description = new Label { Style = Fonts.Body with { Weight = 700 }, Wrap = true, MaxLines = 2 };
        var amount = Count();
        var bar = new Bar { Height = BarHeight, Children = [amount] };
        var task = new Column(Gaps.XS) { Grow = 1, Children = [description, bar] };
        var rewards = new Row(Gaps.XS) { Active = rewardVisuals != null };
        var claim = new PushButton(Terms.Get("Quests/Claim")) { Height = Sizes.SmallButton, Shortcuts = [Key.Enter, Key.Space] };
        var done = new CheckMark { Anchor = Anchor.Center };
        var end = new Node2D { Size = new(ButtonWidth, Sizes.SmallButton), Children = [claim, done] };
        var line = new Row(Gaps.S) { Align = Align.Center, Justify = Align.Center, Children = [icon, task, rewards, end] };
        var ground = withIcon ? new Hollow() : new GoalGround(line, task);
        ground.Padding = new(Gaps.M, 0);
        ground.Justify = Align.Center;
        ground.Add(line);
        place.Add(ground);
        return new()
        {
            QuestIconImage = icon,
            DescriptionText = description,
            ImageProgressFill = bar,
            AmountText = amount,
            ClaimButton = claim,
            EconomyItemQuantityViewPool = rewardVisuals == null ? null : new(rewards, () => Reward(rewardVisuals, rewardScale)),

            // For the states active, locked, completed and claimed, in this order.
            QuestStateChanger = new(
                new SetColorStateSwitcher(() => ground.Tone, color => ground.Tone = color, tone, tone, Hues.Gold.Pale(0.5f), tone),
                new SetCanvasGroupAlphaStateSwitcher(task, 1, Calm, 1, Calm),
                new SetCanvasGroupAlphaStateSwitcher(rewards, 1, Calm, 1, Calm),
                new SetCanvasGroupAlphaStateSwitcher(claim, 1, 0, 1, 0),
                new SetScaleStateSwitcher(done, Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutBack }),
            Children = [place],
        };
    }

    /// Beside the other quests the task stands over its reward.
    sealed class GoalGround(Row line, Node2D task) : Hollow(Gaps.M)
    {
        protected override void FitWindow()
        {
            task.Grow = Canvas.Wide ? 0 : 1;
            task.MoveTo(Canvas.Wide ? this : line);
            task.MoveToIndex(Canvas.Wide ? 0 : 1);
        }
    }
}
