/*
 * Draws one quest into whichever widgets the template supplies. Binding has two steps in a fixed
 * order: the first `Init` keeps the quest, the second asks the `QuestSystem` for pictures and text
 * about it. Afterwards `Refresh` redraws only progress, button and state through `ShowProgress`.
 * The state is worked out from the quest whenever it is asked for, so there is no copy to keep in
 * step.
 */
namespace Tallymar;

/// One quest: what to do, how far it is, and the button for its reward. A template gives it the parts that it wants.
public class QuestItemView : BaseQuestItemView
{
    const float FillDuration = 0.3f;

    Tween? _filling;

    public enum QuestState
    {
        Active,
        Locked,
        Completed,
        Claimed,
    }

    public Image? QuestIconImage { get; init; }
    public Image? CollectionIconImage { get; init; }
    public Image? RewardIconImage { get; init; }
    public Bar? ImageProgressFill { get; init; }
    public Label? DescriptionText { get; init; }
    public Label? AmountText { get; init; }
    public Button? ClaimButton { get; init; }
    public StateChanger<QuestState>? QuestStateChanger { get; init; }

    public QuestItem? Quest { get; private set; }
    public Economy? Economy { get; private set; }
    public QuestSystem? QuestSystem { get; private set; }

    public override string? TypeName => Quest?.TypeName;

    public override void Init(IEconomyItem item) => Quest = item as QuestItem;

    public override void Init(QuestSystem questSystem, Economy economy)
    {
        QuestSystem = questSystem;
        Economy = economy;
        if (Quest == null)
            return;
        // Where the template has no such widget, the right side is not evaluated either, so no
        // picture is looked up.
        QuestIconImage?.Picture = questSystem.GetQuestIcon(Quest);
        RewardIconImage?.Picture = questSystem.GetRewardIcon(Quest, economy);
        CollectionIconImage?.Picture = questSystem.GetCollectionIcon(Quest);
        DescriptionText?.Text = questSystem.GetQuestDescription(Quest);
        ShowProgress(animated: false);
    }

    public override IEconomyItem? GetItem() => Quest;

    public override Button? GetClaimButton() => ClaimButton;

    public override IEconomyItem? GetReward(Economy economy) => Quest?.Condition?.GetReward(economy);

    /// <summary>
    /// `Claimed` is tested before `Completed`, as a quest can be both and its reward must not be
    /// offered again.
    /// </summary>
    public QuestState GetQuestState() => Quest switch
    {
        null => QuestState.Locked,
        { Claimed: true } => QuestState.Claimed,
        { Completed: true } => QuestState.Completed,
        _ => QuestState.Active,
    };

    public void UpdateStateChangers(bool animated)
    {
        if (animated)
            SetState(GetQuestState());
        else
            QuestStateChanger?.SetState(GetQuestState());
    }

    /// Moves only while the row can be seen.
    public void SetState(QuestState state) => QuestStateChanger?.SetStateAnimated(state, this);

    /// Catches up with its quest; ends a frame later.
    public virtual Task Refresh(bool animated)
    {
        ShowProgress(animated);
        // Waits for the frame, not for the bar to finish filling.
        return Game.NextFrame();
    }

    void ShowProgress(bool animated)
    {
        // Without a quest, bar and amount stay as they are, but the state becomes `Locked` and the
        // button is disabled.
        if (Quest != null)
        {
            Fill(Quest.AmountNormalized, animated && Shown);
            AmountText?.Text = Quest.GetClampedAmount().OutOf(Quest.MaxAmount);
        }
        ClaimButton?.Enabled = GetQuestState() == QuestState.Completed;
        UpdateStateChangers(animated);
    }

    void Fill(float share, bool animated)
    {
        // Stopped even when the bar is to jump, or the older tween would go on overwriting the new
        // value.
        _filling?.Stop();
        if (ImageProgressFill is not { } bar)
            return;
        // Starts from what the bar shows now: stopped at 0.4 on its way to 0.5, it moves on from
        // 0.4 to the new share.
        if (animated)
            _filling = new(this, bar.Value, share, FillDuration, value => bar.Value = value, Ease.Linear);
        else
            bar.Value = share;
    }
}
