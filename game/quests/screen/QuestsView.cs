namespace Wendlow;

/// The week's goal and the quests of the day, and on a second page the milestones.
public sealed class QuestsView : DOTweenViewPopupAnimation
{
    readonly Tabs _tabs = new(() => new WendlowNotificationItem { Glows = true }, Terms.Get("Quests/Daily"), Terms.Get("Quests/Milestones"));
    readonly Node2D _dailyPage, _milestonesPage;
    readonly Emptiness _resting = new(Icons.GoldenCrate, Terms.Get("Quests/WeekDone"), Terms.Get("Quests/WeekDoneHint")) { Active = false };

    public QuestsView(ItemVisualsHandle rewardVisuals)
    {
        var weekTimer = new TimerText();
        var dailies = new Column(Gaps.S);
        var achievements = new Column(Gaps.S);
        WeeklyResetTimers = [weekTimer];
        WeeklyGoalItemView = QuestTemplates.Goal(rewardVisuals);
        DailiesItemViewPool = new(dailies, () => QuestTemplates.Row(rewardVisuals));
        // Stays empty: what this screen calls achievements are the milestones.
        AchievementsItemViewPool = new(achievements, () => QuestTemplates.Row(rewardVisuals));
        MilestoneScrollerViewPool = new(rewardVisuals) { Grow = 1, Gap = Gaps.S, Least = 700 };
        var today = new Column(Gaps.S)
        {
            Grow = 1,
            Children = [Heading("Quests/Today", DailyResetTimer), new Node2D { Grow = 1, Children = [dailies, _resting] }],
        };
        _dailyPage = new Sides(Gaps.S)
        {
            Right = [today],
            Children = [new Column(Gaps.S) { Children = [Heading("Quests/WeeklyGoal", weekTimer), WeeklyGoalItemView] }, today],
        };
        _milestonesPage = new Column(Gaps.S) { Children = [CompletedAchievementsText, achievements, MilestoneScrollerViewPool, AchievementsScrollToTopButton] };
        var page = new Pane(1010, lowHeight: 732) { Children = [_dailyPage, _milestonesPage] };
        Popup = new(Terms.Get("Quests/Title")) { Broad = Sizes.BroadPopup, Children = [_tabs, page] };
        _tabs.Tapped += ShowPage;
        ShowPage(0);
    }

    public Button CloseButton => Popup.Close;

    /// What waits while a reward flies. She can turn to the other page all the same.
    public IReadOnlyList<Node2D> BusyParts => [_dailyPage, _milestonesPage];

    public Label CompletedAchievementsText { get; } = new() { Style = Fonts.Label, Align = Align.Center };
    public TimerText DailyResetTimer { get; } = new();
    public IReadOnlyList<TimerText> WeeklyResetTimers { get; }
    public NotificationItem DailyNotification => _tabs.NotificationForTab(0);
    public NotificationItem AchievementNotification => _tabs.NotificationForTab(1);
    public RewardedQuestItemView WeeklyGoalItemView { get; }
    public ItemViewPool<RewardedQuestItemView> DailiesItemViewPool { get; }
    public ItemViewPool<RewardedQuestItemView> AchievementsItemViewPool { get; }
    public MilestoneScrollerViewPool MilestoneScrollerViewPool { get; }
    public ScrollView AchievementsScrollRect => MilestoneScrollerViewPool;

    public Button AchievementsScrollToTopButton { get; } =
        new PushButton(Terms.Get("Quests/ToTop"), Hues.Info) { Anchor = Anchor.TopRight, Height = 64, Free = true, Active = false };

    /// 0 for the quests, 1 for the milestones.
    public void ShowPage(int page)
    {
        _tabs.Chosen = page;
        _dailyPage.Active = page == 0;
        _milestonesPage.Active = page == 1;
    }

    /// Without the quests of the day the page says why they are gone.
    public void ShowDailies(bool shown)
    {
        foreach (var row in DailiesItemViewPool.GetItemViews())
            row.Active = shown;
        _resting.Active = !shown;
    }

    static Row Heading(string term, TimerText timer) => new(Gaps.XS)
    {
        Height = 72,
        Align = Align.Center,
        Children =
        [
            new Label { Text = Terms.Get(term), Style = Fonts.Heading, Grow = 1 },
            new Image(Icons.Time) { Size = new(Sizes.InlineIcon), Solid = false },
            new Chip(timer) { Tone = Hues.Night },
        ],
    };
}
