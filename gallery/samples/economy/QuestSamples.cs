/*
 * Shows quests before, during and after completion, as rows, as a full screen and as a strip. Rows
 * builds an empty economy and starts its own five quests; the others call Underway, which starts a
 * journey, then daily and weekly quests, and advances them. Quests must be started before their
 * trackers are triggered, because that is what moves them. Claim returns the reward, and the
 * caller has to add it to the balance.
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
        // Completes whatever the injector started by itself, so that the list below holds just the
        // five quests of this method and their positions can be relied on.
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
        // The order matters: the quest at index 2, helping locals, is the one claimed below.
        IQuestConditionConfig[] conditions =
            [Ask(trackers.RollDiceTracker, 20), Ask(trackers.PassGoTracker, 2), Ask(trackers.HelpLocalsTracker, 3), Ask(trackers.WeeklyGoalTracker, 100), cash];
        quests.StartQuests(conditions, trackers.DailyQuests);
        // The rolls stand at 7 of 20 and passing go gets 5 where 2 are enough. Helping locals
        // reaches exactly 3 of 3 and the weekly goal is left untouched.
        trackers.RollDiceTracker.TriggerQuests(7);
        trackers.PassGoTracker.TriggerQuests(5);
        trackers.HelpLocalsTracker.TriggerQuests(3);
        // Cash is not triggered by hand: its quest counts what the economy gains, here 640 of
        // 1000.
        economy.AddItem(assets.Items.Cash.Create(640));
        quests.Claim(quests.GetQuests(null)[2]);

        var list = new Column(Gaps.S) { Anchor = Anchor.Center, Width = Sizes.Popup };
        foreach (var quest in quests.GetQuests(null))
        {
            // The cash quest gets no visuals handle, so its row shows how the template copes
            // without one.
            var row = list.Add(QuestTemplates.Row(quest.Condition == cash ? null : assets.Items.RowVisuals));
            row.Init(quest);
            // Two calls are needed: the first binds the quest, the second the system and the
            // balance.
            row.Init(quests, economy);
            row.ClaimButton!.Clicked += () => economy.AddItem(quests.Claim(quest));
            // The callback ignores which quest changed, so all rows refresh after any update,
            // including the claim of another row.
            quests.RegisterOnQuestUpdatedCallback(_ => row.Refresh(animated: true).Forget());
        }
        // From 7 rolls, three clicks give 12, 17 and 22, and the third passes the target of 20.
        list.Add(new PushButton("Roll five times", Hues.Play)).Clicked += () => trackers.RollDiceTracker.TriggerQuests(5);
        return list;
    }

    public static Node2D OfTheDay() => Screen(_ => { });

    /// <summary>
    /// The weekly goal gets 100 points here in place of the default 40.
    /// </summary>
    public static Node2D Resting() => Screen(view => view.ShowDailies(false), weekly: 100);

    public static Node2D Milestones() => Screen(view => view.ShowPage(1));

    public static Node2D Strip()
    {
        var (assets, quests) = Underway(weekly: 40);
        var view = new QuestProgressionHUDView(assets.Items.RowVisuals);
        view.ItemViewPool.SetForEach(quests.GetQuests(assets.Quests.DailyQuests), (quest, row) =>
        {
            row.Init(quest);
            row.Init(quests, Wallet.Economy);
            // Progress is first put at zero and then updated to the real amount, so the bar has a
            // way to go.
            row.SetProgress(0);
            row.UpdateQuest(quest.Amount);
        });
        view.ShowProgression();
        return view;
    }

    public static Node2D Completed()
    {
        var (assets, _) = Underway(weekly: 0);
        var view = new QuestProgressionHUDView(assets.Items.RowVisuals);
        // Added to the view as a child, so the message starts once the view is shown and not while
        // it is being built.
        view.Add(new OnShown(() => view.ShowQuestCompleted([assets.Items.Dice.Create(10)]).Forget()));
        return view;
    }

    public static Node2D WithMarks()
    {
        var (assets, quests) = Underway(weekly: 40);
        // The marks and rewards go together by position: ten dice at 0.33, 2500 cash at 0.66.
        var row = new SubGoalQuestItemView(assets.Items.RowVisuals, [0.33f, 0.66f], [new(assets.Items.Dice, 10), new(assets.Items.Cash, 2500)]);
        // Resets the stored count of claimed marks before the row is bound, as an earlier value
        // could otherwise show through.
        WendlowUserDataManager.SetSubGoalsClaimed(assets.Quests.WeeklyGoalTracker.TypeName, 0);
        row.Init(quests.GetQuests(assets.Quests.WeeklyQuests)[0], quests, Wallet.Economy);
        var count = new AchievementItemView { VisualsHandle = assets.Items.RowVisuals };
        count.Init(assets.Items.Cash.Create(1_234_567));
        return new Column(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.Popup, Children = [row, count] };
    }

    /// <summary>
    /// Leaves the three daily quests in different states: the streak at 3 of 5, passing go well
    /// beyond its 2 and unclaimed, and helping locals complete and claimed. The weekly amount is up
    /// to the caller.
    /// </summary>
    static (Assets Assets, QuestSystem Quests) Underway(int weekly)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var trackers = assets.Quests;
        var quests = trackers.QuestsInjector.QuestSystem;
        quests.StartQuests([Ask(trackers.QuestionStreakTracker, 5), Ask(trackers.PassGoTracker, 2), Ask(trackers.HelpLocalsTracker, 3)], trackers.DailyQuests);
        // The weekly list needs at least one entry, because Screen and WithMarks take the first.
        quests.StartQuests(trackers.WeeklyQuestList.CityTaskItemConfigs, trackers.WeeklyQuests);
        trackers.QuestionStreakTracker.TriggerQuests(3);
        trackers.PassGoTracker.TriggerQuests(50);
        trackers.HelpLocalsTracker.TriggerQuests(3);
        trackers.WeeklyGoalTracker.TriggerQuests(weekly);
        quests.Claim(quests.GetQuests(trackers.DailyQuests)[2]);
        return (assets, quests);
    }

    static QuestsView Screen(Action<QuestsView> dress, int weekly = 40)
    {
        var (assets, quests) = Underway(weekly);
        var view = new QuestsView(assets.Items.RowVisuals);
        Bind(quests.GetQuests(assets.Quests.WeeklyQuests)[0], view.WeeklyGoalItemView);
        view.DailiesItemViewPool.SetForEach(QuestsViewController.OrderQuests(quests.GetQuests(assets.Quests.DailyQuests)), Bind);
        // Both timers count from now, so they show about 7.5 hours and 4.2 days whenever this is
        // opened.
        view.DailyResetTimer.Init(DateTime.UtcNow.AddHours(7.5));
        view.WeeklyResetTimers[0].Init(DateTime.UtcNow.AddDays(4.2));
        view.DailyNotification.SetNotification(1);
        view.AchievementNotification.SetNotification(12);
        view.CompletedAchievementsText.Text = "Completed 12/30";
        // Thirty entries repeat the first five shipped milestones. The state is (i + 1) % 3,
        // giving 1, 2, 0, 1 and so on, so neighbours always differ.
        view.MilestoneScrollerViewPool.SetData(
        [
            .. Enumerable.Range(0, 30).Select(i => new SampleMilestone(GameContent.Shipped.Milestones[i % 5], (MilestoneState)((i + 1) % 3), assets)),
        ]);
        // Runs last, so that a caller's change of page or dailies applies to a screen that is
        // already filled.
        dress(view);
        return view;

        void Bind(QuestItem quest, RewardedQuestItemView row) => row.Init(quest, quests, Wallet.Economy);
    }

    /// <summary>
    /// Binds a target to a tracker by type name, the key by which a trigger finds its quests. All
    /// quests made here pay ten dice.
    /// </summary>
    static TriggerQuestConfig Ask(TriggerQuestTracker tracker, int target) =>
        new() { TriggerName = tracker.TypeName, TargetAmount = target, RewardItem = new("Dice", 10) };

    /// Stands as it is told, whatever the balances say.
    sealed class SampleMilestone(Milestone milestone, MilestoneState state, Assets assets) : MilestoneItemConfig(
        new()
        {
            Tracker = milestone.Tracker,
            TargetAmount = milestone.Target,
            Title = milestone.Title,
            Description = milestone.Text,
            Rewards = [new("LootCrate", 1), new("Dice", 25)],
        },
        assets.Cities.MilestonesList.Visuals)
    {
        // Fixed to false, so a claimed entry shows as claimed only; for a state that is neither
        // claimable nor claimed, all three answers are false.
        public override bool Completed => false;
        public override bool Claimable => state == MilestoneState.Claimable;
        public override bool Claimed => state == MilestoneState.Claimed;
    }
}
