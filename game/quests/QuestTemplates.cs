namespace Wendlow;

/// The rows in which quests are listed.
public static class QuestTemplates
{
    const float IconSize = 104, BarHeight = 44, ButtonWidth = 190, Calm = 0.5f;

    /// The task and its bar. With a place for its looks the row shows the reward, too.
    public static RewardedQuestItemView Row(ItemVisualsHandle? rewardVisuals = null)
    {
        var icon = new Image { Size = new(IconSize), DieCut = true, Solid = false };
        var description = new Label { Style = Fonts.Label, Wrap = true };
        var amount = new Label { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center };
        var bar = new Bar { Height = BarHeight, Children = [amount] };
        var task = new Column(Gaps.XS) { Grow = 1, Children = [description, bar] };
        var rewards = new Row(Gaps.XS) { Active = rewardVisuals != null };
        var claim = new PushButton(Terms.Get("Quests/Claim")) { Height = Sizes.SmallButton };
        var done = new CheckMark { Anchor = Anchor.Center };
        var end = new Node2D { Size = new(ButtonWidth, Sizes.SmallButton), Children = [claim, done] };
        var card = new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [icon, task, rewards, end] }] };
        return new()
        {
            QuestIconImage = icon,
            DescriptionText = description,
            ImageProgressFill = bar,
            AmountText = amount,
            ClaimButton = claim,
            EconomyItemQuantityViewPool = rewardVisuals == null ? null : new(rewards, () => ItemTemplates.Reward(rewardVisuals)),
            // Active, locked, completed, claimed.
            QuestStateChanger = new(
                new SetColorStateSwitcher(() => card.Tone, tone => card.Tone = tone, Hues.Paper, Hues.Sand, Hues.Gold.Pale(0.5f), Hues.Paper),
                new SetCanvasGroupAlphaStateSwitcher(task, 1, Calm, 1, Calm),
                new SetCanvasGroupAlphaStateSwitcher(rewards, 1, Calm, 1, Calm),
                new SetCanvasGroupAlphaStateSwitcher(claim, 1, 0, 1, 0),
                new SetScaleStateSwitcher(done, Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutBack }),
            Children = [card],
        };
    }
}
