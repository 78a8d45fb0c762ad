namespace Tallymar;

/// What both kinds of trackers do with a quest.
static class QuestTracking
{
    /// Progress is an item like any other: added under the quest's id, it is merged, saved and reported.
    public static void AddProgress(this Economy questEconomy, QuestItem quest, int amount)
    {
        if (questEconomy.GetFactory(quest.TypeName)?.Create(amount) is not QuestItem progress)
            return;
        progress.SetID(quest.ID);
        progress.Condition = quest.Condition;
        questEconomy.AddItem(progress);
    }

    public static string Describe(this QuestItem quest, string term) => Terms.Format(term, quest.GetClampedAmount(), quest.MaxAmount);

    public static Picture? RewardIcon(this ItemVisualsHandle? visuals, QuestItem quest, Economy economy) =>
        visuals?.GetVisualConfig(quest.Condition?.GetReward(economy))?.Icon;
}
