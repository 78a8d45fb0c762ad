namespace Tallymar;

/// A quest that also shows what it gives.
public class RewardedQuestItemView : QuestItemView
{
    public EconomyItemQuantityViewPool? EconomyItemQuantityViewPool { get; init; }

    /// The screen sets it at the first press, so that it can pass over a second one.
    public bool ClaimedClicked { get; set; }

    public override void Init(QuestSystem questSystem, Economy economy)
    {
        base.Init(questSystem, economy);
        if (Quest == null)
            return;
        IEconomyItem[] rewards = GetReward(economy) is { } reward ? [reward] : [];
        EconomyItemQuantityViewPool?.Init(rewards, initDirectly: false);
        ClaimedClicked = false;
    }
}
