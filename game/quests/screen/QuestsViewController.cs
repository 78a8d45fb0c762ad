namespace Wendlow;

/// Chooses the quests of the day and the goal of the week, and shows them with the milestones.
public sealed partial class QuestsViewController : ManagedViewController<QuestsView>, ICurrencyHUDFilter
{
    const int QuestsADay = 3;
    const float NearTop = 0.9f, ScrollDuration = 0.2f;

    Economy _economy = null!;
    QuestSystem _questSystem = null!;
    List<MilestoneItemConfig> _orderedMilestones = [];

    public QuestListConfig WeeklyGoalConfig { get; set; } = null!;
    public QuestListConfig DailiesQuestListConfig { get; set; } = null!;

    public ItemVisualsHandle GiftVisualHandle { get; set; } = null!;

    /// Counts what the daily quests have paid.
    public TriggerQuestTracker WeeklyQuestTracker { get; set; } = null!;

    public TriggerQuestTracker HelpLocalsTracker { get; set; } = null!;

    /// Hears of her runs of right answers. `QuestionStreak` is the balance that counts the present one.
    public TriggerQuestTracker QuestionStreakTracker { get; set; } = null!;

    public IItemFactory QuestionStreak { get; set; } = null!;

    public MilestonesList MilestonesList { get; set; } = null!;
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    /// Draws new quests if a day or week has passed.
    public Action CheckDates { get; set; } = () => { };

    public QuestPlacementConfig DailyPlacement => DailiesQuestListConfig.PlacementConfig;
    public QuestPlacementConfig WeeklyGoalPlacement => WeeklyGoalConfig.PlacementConfig;

    static bool IsOver => OlvixApi.AssumedBackendTime > WendlowUserDataManager.GetDailyResetDate()
        || OlvixApi.AssumedBackendTime > WendlowUserDataManager.GetWeeklyResetDate();

    IReadOnlyList<QuestItem> Dailies => QuestsOf(DailyPlacement);
    IReadOnlyList<QuestItem> Weeklies => QuestsOf(WeeklyGoalPlacement);

    /// What can be claimed comes first, then what is nearest to its end.
    public static List<QuestItem> OrderQuests(IEnumerable<QuestItem> quests) =>
        [.. quests.OrderBy(quest => quest.Claimed).ThenByDescending(quest => quest.Completed).ThenByDescending(quest => quest.AmountNormalized)];

    public static List<MilestoneItemConfig> OrderMilestones(IEnumerable<MilestoneItemConfig> milestones) =>
        [.. milestones.OrderByDescending(it => it.Claimable).ThenBy(it => it.Claimed).ThenByDescending(it => it.GetNormalizedProgress())];

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    /// The quests are the same in every city.
    public void Init(Economy economy, QuestSystem questSystem, CityConfig? currentCityConfig)
    {
        _economy = economy;
        _questSystem = questSystem;
    }

    /// Draws the quests of the day. Those of the day before end, claimed or not.
    public void SetupDailyQuests()
    {
        // Once she has helped everybody in every city, no quest may ask for more.
        var nobodyIsLeft = WendlowManager.Cities.All(city => city.LocalsCompleted());
        var drawn = DailiesQuestListConfig.CityTaskItemConfigs.Where(it => !nobodyIsLeft || it.ConditionTypeName != HelpLocalsTracker.TypeName).ToList();
        drawn.Shuffle();
        EndDailyQuests();
        _questSystem.StartQuests(drawn.Take(QuestsADay), DailyPlacement);
        // A run goes on over midnight and counts for the new quest, but does not complete it: one more right answer is always needed.
        if (Dailies.FirstOrDefault(it => it.Condition?.ConditionTypeName == QuestionStreakTracker.TypeName) is { } run)
            QuestionStreakTracker.SetQuests(Math.Min(_economy.AmountOf(QuestionStreak), run.MaxAmount - 1));
    }

    public void EndDailyQuests()
    {
        foreach (var quest in Dailies)
            _questSystem.CompleteQuest(quest);
    }

    public void SetupWeeklyQuests()
    {
        foreach (var quest in Weeklies)
        {
            WendlowUserDataManager.ResetSubGoals(quest.Condition!.ConditionTypeName);
            _questSystem.CompleteQuest(quest);
        }
        _questSystem.StartQuests(WeeklyGoalConfig.CityTaskItemConfigs, WeeklyGoalPlacement);
    }

    // This and the next two are true while there is no goal at all.
    public bool WeeklyComplete() => Weeklies.All(quest => quest.Completed);

    public bool WeeklyCompleteAndNotClaimed() => Weeklies.All(IsDue);

    public bool WeeklyCompleteAndClaimed() => Weeklies.All(quest => quest is { Completed: true, Claimed: true });

    /// What waits to be claimed; the week's goal counts among the dailies.
    public void GetCompletedQuests(out int completedDailies, out int completedAchievements)
    {
        completedDailies = WeeklyCompleteAndClaimed() ? 0 : Dailies.Count(IsDue) + Weeklies.Count(IsDue);
        completedAchievements = GetOrderedMilestones().Count(milestone => milestone.Claimable);
    }

    public IReadOnlyList<MilestoneItemConfig> GetOrderedMilestones() =>
        _orderedMilestones.Count > 0 ? _orderedMilestones : _orderedMilestones = OrderMilestones(MilestonesList.MilestoneConfigs);

    public override void InitView(QuestsView view)
    {
        Fill(view);
        // It opens where the badge on its button leads.
        GetCompletedQuests(out var dailies, out var milestones);
        view.ShowPage(dailies == 0 && milestones > 0 ? 1 : 0);
    }

    void Fill(QuestsView view)
    {
        Refresh();
        view.DailyResetTimer.Init(WendlowUserDataManager.GetDailyResetDate());
        foreach (var timer in view.WeeklyResetTimers)
            timer.Init(WendlowUserDataManager.GetWeeklyResetDate());
        view.AchievementsScrollRect.Scrolled -= OnScrolled;
        view.AchievementsScrollRect.Scrolled += OnScrolled;
        Bind(Weeklies.FirstOrDefault(), view.WeeklyGoalItemView);
        view.DailiesItemViewPool.SetForEach(OrderQuests(Dailies), Bind);
        // Also when the week's goal is reached: they rest only from the next claim on.
        view.ShowDailies(true);

        _orderedMilestones = OrderMilestones(MilestonesList.MilestoneConfigs);
        view.MilestoneScrollerViewPool.SetData(_orderedMilestones);
        view.CompletedAchievementsText.Text = $"{Terms.Get("Completed")} {_orderedMilestones.Count(it => it.Completed)}/{_orderedMilestones.Count}";
    }

    /// The dailies rest while the week's goal is reached. A goal that was just claimed stays so on the screen, though the next one has begun.
    public void Refresh()
    {
        var goal = View.WeeklyGoalItemView;
        View.ShowDailies(!WeeklyComplete());
        goal.SetState(
            WeeklyCompleteAndClaimed() || goal.Quest is { Claimed: true } ? QuestItemView.QuestState.Claimed
            : WeeklyCompleteAndNotClaimed() ? QuestItemView.QuestState.Completed
            : QuestItemView.QuestState.Active);
        UpdateNotifications();
    }

    public void UpdateNotifications()
    {
        GetCompletedQuests(out var dailies, out var milestones);
        View.DailyNotification.SetNotification(dailies);
        View.AchievementNotification.SetNotification(milestones);
    }

    public void AchievementsOnScroll(Vector2 position) => View.AchievementsScrollToTopButton.Active = position.Y < NearTop;

    public void AchievementsScrollToTop()
    {
        View.AchievementsScrollRect.ScrollTo(Vector2.Zero, ScrollDuration).Forget();
        View.AchievementsScrollToTopButton.Active = false;
    }

    public override Task InternalPush(FlowStack stack, QuestsView view, CancellationToken token) => RunActions(actions =>
    {
        AddClaim(actions, view.WeeklyGoalItemView, ClaimWeekly);
        foreach (var row in view.DailiesItemViewPool.GetItemViews())
            AddClaim(actions, row, ClaimDaily);
        foreach (var row in view.AchievementsItemViewPool.GetItemViews())
            AddClaim(actions, row, it => ClaimQuestReward(it, shouldAwait: true, null));
        actions.Add(new FlowAction(view.AchievementsScrollToTopButton.OnClickAsync, AchievementsScrollToTop));
        actions.Add<MilestoneScrollerCellView>(view.MilestoneScrollerViewPool.OnItemClickedAsync, ClaimMilestone);
        actions.Add(NowAndThen.Look(() => IsOver, () =>
        {
            CheckDates();
            Fill(view);
        }));
        actions.AddDevButton("Reset quests", ResetQuests);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    static bool IsDue(QuestItem? quest) => quest is { Completed: true, Claimed: false };

    /// To the quest system no placement means all of them.
    IReadOnlyList<QuestItem> QuestsOf(QuestPlacementConfig? placement) => placement == null ? [] : _questSystem.GetQuests(placement);

    void Bind(QuestItem? quest, RewardedQuestItemView row)
    {
        row.Init(quest, _questSystem, _economy);
        row.ClaimButton?.Active = quest is { Claimed: false };
    }

    void OnScrolled() => AchievementsOnScroll(View.AchievementsScrollRect.Position);
}
