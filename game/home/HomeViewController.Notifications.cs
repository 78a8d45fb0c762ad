namespace Wendlow;

/// Says on the tab bar where something waits for the player, and reminds her of the locals when she has long had the cash for them.
partial class HomeViewController
{
    /// Nobody is reminded who has only just begun.
    const int LeastScoreForReminders = 20;

    bool _badgesAreStale;

    public bool ShowLocalsReminder => MayRemind && Board.DiceRollsSinceAffordHelpLocal > _currentCityConfig!.RollsBeforeHelpLocal;
    public bool OpenLocalsReminder => MayRemind && Board.DiceRollsSinceOpenLocals > _currentCityConfig!.RollsBeforeOpenLocal;

    static int AllTimeScore => WendlowUserDataManager.GetCurrentPlayerScore(TopListPeriodType.AllTime);

    static bool OpensLocalsByItself =>
        FirebaseManager.GetRemoteConfigBoolValue("auto_open_locals") && AllTimeScore >= FirebaseManager.GetRemoteConfigIntValue("auto_open_locals_min_xp");

    bool MayRemind => !TravelledToStarDestination && _currentCityConfig != null && AllTimeScore > LeastScoreForReminders;

    bool CanAffordLocal => LocalsTab.GetCheapestUpgradeCost() is { } cost && _economy.CanRemove(cost);

    /// Sets the badges of the other pages, and may lead her to the locals by itself.
    public void TabNotifications()
    {
        ShowBadges();
        if (CurrentController != LocalsTab && CanAffordLocal && OpenLocalsReminder && OpensLocalsByItself && !IsLed)
            LeadTo(LocalsTab);
    }

    /// The next pass turns to that page.
    public void LeadTo(TabController page) => Stack.SetFlowPath(new([HomeView.WayTo(GetTabControllerIndex(page))]));

    /// Tells where she wants to go while the loop hears no click, until it is cancelled. A question that hides the tabs does not end it.
    /// The back key means the board.
    public CancellationTokenSource HearTabs(Action<TabController?> wants)
    {
        var source = new CancellationTokenSource();
        BackKeyHeld += WantsBoard;
        PageWanted += wants;
        source.Token.Register(() =>
        {
            BackKeyHeld -= WantsBoard;
            PageWanted -= wants;
        });
        Hear(source.Token).Forget();
        return source;

        void WantsBoard() => wants(HomeViewTabViewController);

        async Task Hear(CancellationToken token)
        {
            while (true)
                wants(TabControllers[await View.WaitForAnimatedTabSwitch(token)]);
        }
    }

    /// A new day or week brings new quests, and so do a day that has none and a week that is all claimed.
    public void CheckDates()
    {
        var now = OlvixApi.AssumedBackendTime;
        var quests = HomeViewTabViewController.QuestsScreen;
        quests.Init(_economy, _questSystem, _currentCityConfig);
        if (now > WendlowUserDataManager.GetDailyResetDate())
        {
            WendlowUserDataManager.SetDailyResetDate();
            quests.SetupDailyQuests();
            Assets.Quests.DaysInARowTracker.TriggerQuestsAddValue(1);
        }
        else if (_questSystem.GetQuests(quests.DailyPlacement).Count == 0)
            quests.SetupDailyQuests();
        if (now > WendlowUserDataManager.GetWeeklyResetDate() || quests.WeeklyCompleteAndClaimed())
        {
            WendlowUserDataManager.SetWeeklyResetDate();
            quests.SetupWeeklyQuests();
        }
    }

    NotificationItem BadgeOf(TabController page) => View.GetNotification(GetTabControllerIndex(page));

    void ShowBadges()
    {
        if (_currentCityConfig is { } city && CurrentController != LocalsTab)
            ShowLocalsBadge(city);
        ShowTeamsBadge();
        foreach (var page in new TabController[] { CollectiblesTab, ShopTab })
            if (page != CurrentController && page.Notification is var text)
                BadgeOf(page).SetNotification(text, text != "");
        if (CurrentController != ShopTab)
            ShopTab.FollowBadge();
    }

    void ShowLocalsBadge(CityConfig city)
    {
        var canAfford = CanAffordLocal;
        var done = LocalsTab.AllCityLocalsCompleted;
        var doneSign = Tickets > 0 && !AllCitiesUnlocked() ? HomeView.TicketSign : HomeView.DoneSign;
        var text = done ? doneSign : canAfford ? $"{LocalsTab.GetUpgradeableLocalsCount() + LocalsTab.GetRepairableAmount()}" : "!";
        BadgeOf(LocalsTab).SetNotification(text, canAfford || done);
        if (!canAfford)
            Board.ResetDiceRollsSinceAffordHelpLocal();
        View.HelpLocalsExtraNotification.Active = ShowLocalsReminder;
        View.CanHelpLocalsStateSwitcher.SetState(canAfford);
        var locals = city.HelpCityPersonItemConfigs;
        View.SetLocalsProgress(locals.Sum(_economy.AmountOf), locals.Sum(local => local.MaxAmount));
    }

    void OnBalanceChanged(IEconomyItem? item, IItemFactory type, int change)
    {
        if (!_badgesAreStale)
            FollowBalances().Forget();
    }

    /// Runs once for all balances that change in a frame.
    async Task FollowBalances()
    {
        _badgesAreStale = true;
        await Game.NextFrame(Game.RunToken);
        _badgesAreStale = false;
        if (IsClosing || _currentCityConfig == null)
            return;
        ShowBadges();
        // Shows that the multiplier has been unlocked. A change of the dice has shown in it at once.
        ShowMultiplier(animate: true);
        HomeViewTabViewController.ShowUnlocked();
        HomeViewTabViewController.ShowQuestBadge();
    }
}
