/*
 * Fills a flow's actions with developer buttons that start, skip or force parts of the game which
 * normal play reaches slowly. The board's list adds its own buttons, then those for far
 * destinations, then a pair at most for each active event; the common list stands apart and needs
 * no board. Labels and the choice of events are settled while the list is built, but the handlers
 * read the game's state when pressed. They act on the player's real economy, journey and events,
 * so what they change stays changed.
 */
namespace Wendlow;

partial class HomeViewController
{
    /// <summary>
    /// Compared with the whole type name, so an entry must match it exactly to keep its event
    /// without end and collect buttons.
    /// </summary>
    static readonly string[] EventsWithoutEnd = ["StarDestinationEventContent", "StarDestinationsEventContent", "DailyStreakEventContent"];

    static readonly BoardGameTileType[] Jumps =
    [
        BoardGameTileType.Question, BoardGameTileType.Chance, BoardGameTileType.Landmark, BoardGameTileType.Newspaper,
        BoardGameTileType.Go, BoardGameTileType.Shield, BoardGameTileType.Local,
    ];

    void AddBoardDevActions(FlowStack stack, FlowActions actions, CancellationToken token)
    {
        actions.AddDevButton("(Editor) Set dev mode", () => { WendlowUserDataManager.DevMode = true; });
        actions.AddDevButton("Test Pin Game", () => stack.Push(Assets.PinGame.Screen));
        actions.AddDevButton($"Use dev economy: {WendlowUserDataManager.DevEconomy}", () => SwitchEconomy(stack));
        foreach (var kind in Jumps)
            actions.AddDevButton($"| Jump to tile |\n{kind}", () => Board.GoToTileWithType(this, kind, token));
        actions.AddDevButton("| Jump to tile |\nDaily Question", () => Board.GoToTileWithDailyQuestion(this, token));
        AddDestinationDevActions(stack, actions, token);
        foreach (var feature in EventFeatureController.GetActiveFeatures().Where(feature => !EventsWithoutEnd.Contains(feature.TypeName)))
            AddEventDevActions(stack, actions, feature);
        actions.AddDevButton("Test multiplier onb", () =>
        {
            ForceHideMultiplier();
            return Assets.Progression.AfterMultiplierUnlockedOnboarding.Trigger(token);
        });
        actions.AddDevButton("Test City Unlock", () =>
        {
            // Adds each local's full maximum on top of what she holds, so the counts can exceed
            // it: 2 of 5 becomes 7. Needs a current city.
            _economy.AddItems([.. _currentCityConfig!.HelpCityPersonItemConfigs.Select(local => local.Create(local.MaxAmount))]);
            return UnlockNextCity();
        });
        actions.AddDevButton("Test Complete all cities", () => Journey.AddAllBoardsToSaveData(GetCityConfigs()));
        actions.AddDevButton("Open loot crate", async () =>
        {
            // A reveal opens only what the player has.
            await EconomyManager.Instance.AnimateCollectionAndAddItem(Assets.Collectibles.LootCrate.Create(1), RewardAnchor, default, token);
            // The collection has been awaited above, so there is no flight left for the level-up
            // to wait for.
            await TryLevelUp(Task.CompletedTask, token);
        });
        // Forcing skips the wait of an hour and refreshes the players on the board afterwards.
        actions.AddDevButton("Rejoin city event (pvp)", () => RejoinCityEvent(force: true));
        actions.AddDevButton("Add 60 days played tracker", () => Assets.Quests.DaysInARowTracker.TriggerQuestsAddValue(60));
        actions.AddDevButton("Test Bag drop", () =>
            EconomyManager.Instance.AnimateCollectionAndAddItem(Assets.Collectibles.CardPackItemConfig.Create(1), RewardAnchor, default, Token));
        actions.AddDevButton("Expire team race", ExpireTeamRace);
    }

    void AddCommonDevActions(FlowStack stack, FlowActions actions)
    {
        actions.AddDevButton("Reset startup offers", () => Preferences.Player.Set(AutoPopupManager.LastSeenOfferCarouselKey, "0"));
        actions.AddDevButton("Test Ad Free Offer", () => WendlowManager.RewardedInterstitialsController.ShowAdFreeOfferPopup(stack));
        actions.AddDevButton("Test Interstitial", () => ShowAppOpenInterstitial(stack));
    }

    static void AddEventDevActions(FlowStack stack, FlowActions actions, FeatureContentTuple feature)
    {
        // "TeamRaceEventContent" is shown as "TeamRace"; without a type name the second line of
        // the label stays empty.
        var name = feature.TypeName?.Replace("EventContent", "");
        actions.AddDevButton($"< End event >\n{name}", () => feature.GetGameEvent() is { } running ? EventsManager.LeaveEvent(running) : Task.CompletedTask);
        if (feature.FeatureContent is IExpireCollectableFeatureContent content)
            actions.AddDevButton($"< Collect event >\n{name}", () => CollectEarly(stack, feature, content));
    }

    /// <summary>
    /// Shows the event's collect screen while the event still runs, then leaves its group. The
    /// running event is fetched first, because both the screen and the leaving need it.
    /// </summary>
    static async Task CollectEarly(FlowStack stack, FeatureContentTuple feature, IExpireCollectableFeatureContent content)
    {
        if (feature.GetGameEvent() is not { } running)
            return;
        var screen = content.GetCollectViewController();
        // A PVP screen takes content and event separately, other event popups the whole tuple; a
        // screen of neither kind is pushed without this step.
        if (screen is IPVPGameEventPopupController result)
            result.Init(feature.FeatureContent!, running);
        else
            (screen as IGameEventPopupController)?.Init(feature);
        await stack.Push(screen);
        // Asked only after the screen has closed, so nothing is collected here if the queue is
        // empty by then.
        if (content.IsCollectQueued())
            content.Collect();
        EventsManager.LeaveGroup(running);
    }

    static async Task SwitchEconomy(FlowStack stack)
    {
        // Switched before the notice appears, so closing the notice does not undo it, and the
        // request to quit follows either way.
        WendlowUserDataManager.DevEconomy = !WendlowUserDataManager.DevEconomy;
        var notice = WendlowManager.ConfirmViewController;
        notice.Init("Restart required", "Changing this setting requires a restart of the game.", "OK", showCancelButton: false, showCloseButton: true);
        await stack.Push(notice);
        App.AskToQuit();
    }

    static void ExpireTeamRace()
    {
        // Only the first matching schedule is disabled; without one the button does nothing.
        var schedules = WendlowManager.EventConfig.FeatureSchedules.OfType<TimedFeatureSchedule>();
        if (schedules.FirstOrDefault(it => it.TypeName == "TeamRaceEventContent") is not { } race)
            return;
        Log.Info("Found TeamRaceEventContent schedule and set enabled to false");
        race.SetEnabled(false);
    }
}
