/*
 * Shows five quests at different stages, in rows that can be claimed and advanced. Rows clears out
 * old quests, starts new ones, moves them on through their trackers and the economy, and only then
 * builds the rows.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Quests in all their states. They can be advanced and claimed.
static class QuestSamples
{
    public static Node2D Rows()
    {
        var (assets, injector) = EmptyEconomy.Make();
        var economy = injector.Economy;
        var trackers = assets.Quests;
        trackers.QuestsInjector.Init(new PlayerPrefsSaveData(), economy, []);
        var quests = trackers.QuestsInjector.QuestSystem;
        foreach (var old in quests.GetQuests(null))
            quests.CompleteQuest(old);

        var cash = new EconomyQuestConfig
        {
            TriggerName = trackers.GainCashTracker.TypeName,
            ItemTypeName = "Cash",
            QuestType = EconomyQuestType.Gain,
            TargetAmount = 1000,
            RewardItem = new("Dice", 10),
        };
        IQuestConditionConfig[] conditions =
            [Ask(trackers.RollDiceTracker, 20), Ask(trackers.PassGoTracker, 2), Ask(trackers.HelpLocalsTracker, 3), Ask(trackers.WeeklyGoalTracker, 100), cash];
        quests.StartQuests(conditions, trackers.DailyQuests);
        // This leaves dice at 7 of 20, while passing Go gets 5 for a target of 2 and helping
        // locals gets exactly its 3. The 640 cash below count towards 1000.
        trackers.RollDiceTracker.TriggerQuests(7);
        trackers.PassGoTracker.TriggerQuests(5);
        trackers.HelpLocalsTracker.TriggerQuests(3);
        economy.AddItem(assets.Items.Cash.Create(640));
        // Index 2 relies on the order of the conditions above, where the third is the one for
        // locals with its target met.
        quests.Claim(quests.GetQuests(null)[2]);

        var list = new Column(Gaps.S) { Anchor = Anchor.Center, Width = Sizes.Popup };
        foreach (var quest in quests.GetQuests(null))
        {
            var row = list.Add(QuestTemplates.Row(quest.Condition == cash ? null : assets.Items.RowVisuals));
            row.Init(quest);
            row.Init(quests, economy);
            // Claim hands back the reward, and it reaches the balance only because it is added
            // here.
            row.ClaimButton!.Clicked += () => economy.AddItem(quests.Claim(quest));
            // The callback ignores which quest has changed, so each row refreshes on any update.
            quests.RegisterOnQuestUpdatedCallback(_ => row.Refresh(animated: true).Forget());
        }
        list.Add(new PushButton("Roll five times", Hues.Play)).Clicked += () => trackers.RollDiceTracker.TriggerQuests(5);
        return list;
    }

    static TriggerQuestConfig Ask(TriggerQuestTracker tracker, int target) =>
        new() { TriggerName = tracker.TypeName, TargetAmount = target, RewardItem = new("Dice", 10) };
}
