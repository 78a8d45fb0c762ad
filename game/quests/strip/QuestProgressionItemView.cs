namespace Wendlow;

/// A quest in the strip over the board. Its bar is told where to stand, since the quest itself is there already.
public sealed class QuestProgressionItemView : RewardedQuestItemView
{
    const float Duration = 0.3f;

    Tween? _filling;
    float _shown;

    public QuestProgressionItemView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(Gaps.XS);
        QuestIconImage = new() { Size = new(76), DieCut = true, Solid = false };
        DescriptionText = new() { Style = Fonts.Small.In(Hues.Ink) };
        AmountText = QuestTemplates.Count();
        ImageProgressFill = new() { Height = 38, Children = [AmountText] };
        EconomyItemQuantityViewPool = new(rewards, () => ItemTemplates.SmallReward(rewardVisuals));
        var task = new Column(0) { Grow = 1, Children = [DescriptionText, ImageProgressFill] };
        Children = [new Row(Gaps.S) { Align = Align.Center, Children = [QuestIconImage, task, rewards] }];
    }

    public void SetProgress(int progress)
    {
        _filling?.Stop();
        Show(progress, progress);
    }

    /// The bar swings a little too far; the number does not.
    public void UpdateQuest(int amount)
    {
        _filling?.Stop();
        _filling = new(this, _shown, amount, Duration, now => Show(now, Math.Min((int)MathF.Round(now), amount)), Ease.OutBack);
    }

    void Show(float fill, int count)
    {
        var goal = Quest!.MaxAmount;
        _shown = fill;
        ImageProgressFill!.Value = fill / goal;
        ImageProgressFill.Tone = count >= goal ? Hues.Go : Hues.Gold;
        AmountText!.Text = Math.Min(count, goal).OutOf(goal);
    }
}
