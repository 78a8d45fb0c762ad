/*
 * Plays the quests in a whole game that begins at home: progress is made by triggering the
 * trackers, time passes on the clock of the world, and rewards are claimed by taps or keys.
 * BeginWith narrows the daily quests to chosen trackers, so that the expected rows are known. Pass
 * moves the days on and lets the game notice. The checks compare the rows and badges on the screen
 * with the quest system and with what the player owns.
 */
using Tallymar;
using Tests.Home;
using Wendlow;

namespace Tests.Quests;

/// The quests of the day, the goal of the week and the milestones, as the player meets them.
public sealed class QuestsScreenTests : HomeGame
{
    /// <summary>
    /// These properties look everything up on each use. A quest or view kept in a variable would be
    /// out of date after a new day or after the game has been saved and begun again.
    /// </summary>
    static QuestAssets Trackers => BoardController.Assets.Quests;
    static QuestSystem System => Trackers.QuestsInjector.QuestSystem;
    static IReadOnlyList<QuestItem> Dailies => System.GetQuests(Trackers.DailyQuests);
    /// <summary>
    /// There must be exactly one goal of the week, or each test that reads it fails here.
    /// </summary>
    static QuestItem Weekly => Assert.Single(System.GetQuests(Trackers.WeeklyQuests));
    static HomeTabView Page => Scene.First<HomeTabView>()!;
    static QuestsView Screen => Scene.First<QuestsView>()!;

    [Fact]
    public void Three_different_quests_last_until_midnight_and_the_goal_for_seven_days()
    {
        BeginAtHome();
        var first = Dailies.Select(quest => quest.ID).ToList();
        // Different means a different condition, not merely another ID or another amount of the
        // same task.
        Assert.Equal(3, Dailies.DistinctBy(quest => quest.Condition!.GetId()).Count());
        Trackers.WeeklyGoalTracker.TriggerQuests(30);
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(first, Dailies.Select(quest => quest.ID));

        Pass(days: 1);
        // One day replaces all three daily quests, while the weekly goal keeps its 30. It falls
        // back to 0 after the seven further days below.
        Assert.Equal((3, 30), (Dailies.Count(quest => !first.Contains(quest.ID)), Weekly.Amount));
        Assert.Equal(3, Dailies.Count);
        Pass(days: 7);
        Assert.Equal(0, Weekly.Amount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_day_that_begins_while_she_plays_brings_new_quests_which_show_the_run_that_she_is_on(bool looksAtThem)
    {
        BeginAtHome();
        var first = Dailies.Select(quest => quest.ID).ToList();
        var list = Trackers.DailyQuestList;
        // Only quests about the streak are left to choose from, so the new day must bring one of
        // them.
        list.CityTaskItemConfigs = [.. list.CityTaskItemConfigs.Where(it => it.ConditionTypeName == Trackers.QuestionStreakTracker.TypeName)];
        SetBalance(Items.QuestionStreak, 7);
        if (looksAtThem)
            Player.Tap(Page.QuestsButton);
        WaitFor(world => Task.FromResult(world.Clock.Offset += TimeSpan.FromDays(1)));
        // Moving the clock of the world is not enough. The game learns of the new day when it asks
        // for the time.
        Loop.Run(() => OlvixApi.GetBackendTime());
        if (!looksAtThem)
            Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        var quest = Assert.Single(Screen.DailiesItemViewPool.GetItemViews()).Quest!;
        // Her run of 7 is longer than the goal of 5, yet the new quest stands at 4, so it is not
        // fulfilled before she has done anything for it.
        Assert.Equal((false, 4, 5), (first.Contains(quest.ID), quest.Amount, quest.MaxAmount));
    }

    [Fact]
    public void Every_daily_quest_has_a_picture_and_a_text_and_none_asks_for_jobs_travel_or_hard_questions()
    {
        BeginAtHome();
        // Started under the type of the invite quests, so that every configuration can be looked
        // at together and not just the three of one day.
        System.StartQuests(Trackers.DailyQuestList.CityTaskItemConfigs, Trackers.InviteQuests);
        var all = System.GetQuests(Trackers.InviteQuests);
        Assert.True(all.Count() >= 10);
        Assert.All(all, quest => Assert.True(System.GetQuestIcon(quest) != null && System.GetQuestDescription(quest) != ""));
        Assert.DoesNotContain(all,
            quest => quest.Condition!.ConditionTypeName is "JobsCompletedTracker" or "CitiesTravelledToTracker" or "HardQuestionsTracker");
    }

    [Fact]
    public void No_quest_asks_for_help_when_everybody_in_the_world_is_happy()
    {
        BeginAtHome();
        foreach (var city in WendlowManager.Cities)
        {
            // Each city becomes part of the journey and all its locals are brought to their
            // highest amount, which leaves nobody to help anywhere.
            WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: true);
            foreach (var local in city.HelpCityPersonItemConfigs)
                SetBalance(local, local.MaxAmount);
        }
        // One draw holds few quests and might lack this one by chance, so it is repeated thirty
        // times.
        for (var day = 0; day < 30; day++)
        {
            Trackers.QuestsScreen.SetupDailyQuests();
            Assert.DoesNotContain(Dailies, quest => quest.Condition!.ConditionTypeName == Trackers.HelpLocalsTracker.TypeName);
        }
    }

    [Fact]
    public void A_daily_quest_pays_once_however_often_it_is_pressed_and_the_badge_follows()
    {
        BeginWith("RollDiceTracker", "PassGoTracker", "HelpLocalsTracker");
        Trackers.RollDiceTracker.TriggerQuests(10);
        Trackers.PassGoTracker.TriggerQuests(2);
        // Only the quest for passing the start is fulfilled, with 2 of 2. The dice stand at 10 of
        // 20, so the badge shows 1.
        Loop.StepUntil(() => Page.NotificationItem.Text == "1", limit: 1);
        var dice = Owned("Dice");

        Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        Assert.Equal(["2/2", "10/20", "0/3"], Counts());
        Assert.False(Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()[0].Find<Pill>()!.More.Active);
        // The place is kept and not the button, so that the later presses hit the same spot even
        // if the rows have changed.
        var claim = Screen.DailiesItemViewPool.GetItemViews()[0].ClaimButton!.Box.Center;
        for (var press = 0; press < 3; press++)
        {
            Player.Tap(claim);
            // The pauses are 0, 2 and 4 seconds: the second press follows at once, while the
            // reward is on its way, and the third comes two seconds later.
            Player.Wait(press * 2);
        }
        Player.WaitFor("10/100");
        Player.Tap(Screen.CloseButton);

        Player.Wait(1);
        Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        // The fulfilled quest stood first before it was claimed and stands last when the screen is
        // opened again.
        Assert.Equal(["10/20", "0/3", "2/2"], Counts());
        Player.Tap(Screen.DailiesItemViewPool.GetItemViews()[2].ClaimButton!.Box.Center);
        // One payment of 10 dice and 10 towards the week, although the claimed row was pressed
        // once more. The badge is empty, as nothing is left to claim.
        Assert.Equal((dice + 10, 10, ""), (Owned("Dice"), Weekly.Amount, Page.NotificationItem.Text));

        static IEnumerable<string> Counts() => Screen.DailiesItemViewPool.GetItemViews().Select(row => row.AmountText!.Text);
    }

    [Fact]
    public void Enter_claims_one_reward_after_the_other()
    {
        BeginWith("RollDiceTracker", "PassGoTracker");
        Trackers.RollDiceTracker.TriggerQuests(20);
        Trackers.PassGoTracker.TriggerQuests(2);
        Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        foreach (var claimed in new[] { 1, 2 })
        {
            Player.Strike(Key.Enter);
            // Checked right after the key, so the claim must be made at once. The pause that
            // follows lets the reward arrive before the next key.
            Assert.Equal(claimed, Dailies.Count(quest => quest.Claimed));
            Player.Wait(3);
        }
    }

    [Fact]
    public void While_a_reward_flies_she_can_turn_to_the_milestones_and_leave()
    {
        BeginWith("PassGoTracker");
        Trackers.PassGoTracker.TriggerQuests(2);
        Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        Player.Tap(Screen.DailiesItemViewPool.GetItemViews()[0].ClaimButton!);
        // Short enough that the reward is still flying when she turns to the milestones and then
        // closes the screen.
        Player.Wait(0.2f);
        Player.Tap(Player.WaitFor("Milestones").Box.Center);
        Player.Wait(0.2f);
        Assert.True(Player.Sees("Good neighbour"));
        Player.Tap(Screen.CloseButton);
        Player.WaitFor("Roll");
    }

    [Fact]
    public void The_crate_of_the_week_is_there_once_when_the_game_closes_on_its_way_and_a_new_week_begins()
    {
        BeginAtHome();
        Trackers.WeeklyGoalTracker.TriggerQuests(100);
        Player.Tap(Page.QuestsButton);
        Player.Wait(1);
        Player.Tap(Screen.WeeklyGoalItemView.ClaimButton!);
        // The crate is hers and the goal is marked as claimed at the tap itself, before anything
        // has flown. The game can therefore be saved and closed in the next step without losing
        // the crate or paying it twice.
        Assert.Equal((1, true), (Owned("PremiumLootCrate"), Weekly.Claimed));
        var claimed = Weekly.ID;

        SaveAndBegin();
        // The week has changed when the goal has another ID. Comparing with the claimed one avoids
        // reading the old goal too early.
        Loop.StepUntil(() => Scene.First<HomeTabView>() != null && Weekly.ID != claimed);
        Assert.Equal((1, 0, false), (Owned("PremiumLootCrate"), Weekly.Amount, Weekly.Claimed));
    }

    [Fact]
    public void A_milestone_that_is_due_comes_first_and_pays_once()
    {
        BeginWith("RollDiceTracker");
        Trackers.HelpLocalsTracker.TriggerQuests(25);
        Trackers.PassGoTracker.TriggerQuests(35);
        var dice = Owned("Dice");
        Player.Tap(Page.QuestsButton);
        Player.WaitFor("Completed 1/5");
        Player.Wait(1);
        Assert.Equal(["quest_2", "quest_4"], Screen.MilestoneScrollerViewPool.GetData().Take(2).Select(it => it.TypeName));
        // One milestone is due. Of the three taps below, the first pays its 25 dice. Neither the
        // repeated tap nor the one on an unfinished milestone pays anything.
        Assert.Equal("1", Screen.AchievementNotification.Text);

        foreach (var title in new[] { "Good neighbour", "Good neighbour", "Round and round" })
        {
            Player.Tap(title);
            Player.Wait(3);
        }
        Assert.Equal((dice + 25, 0, ""), (Owned("Dice"), Owned("RareCardPackItemConfig"), Screen.AchievementNotification.Text));
    }

    [Fact]
    public void The_strip_shows_all_that_a_throw_has_advanced_and_claims_nothing()
    {
        BeginWith("RollDiceTracker", "PassGoTracker", "HelpLocalsTracker");
        var strip = Scene.First<QuestProgressionHUDView>()!;
        Assert.Same(Scene.First<TileInfoHUDView>(hidden: true), Trackers.QuestStrip.TileInfoHUDView);
        // No daily quest here depends on this tracker, so the strip has nothing to show and must
        // not be scheduled.
        Trackers.DiceTotalTracker.TriggerQuests(5);
        Assert.False(Trackers.QuestStrip.IsUpdateScheduled);

        Trackers.RollDiceTracker.TriggerQuests();
        Trackers.PassGoTracker.TriggerQuests(3);
        Trackers.RollDiceTracker.TriggerQuests();
        Player.Wait(2);
        // Three triggers are gathered in one showing with a row for each quest. Two throws make 2
        // of 20, and the amount of 3 stops at the goal of 2.
        Assert.Equal(["2/20", "2/2"], strip.ItemViewPool.GetItemViews().Select(row => row.AmountText!.Text));
        Assert.Equal((true, 1f), (strip.Shown, strip.ProgressionContainer.Scale.Y));
        Player.Wait(3);
        Assert.Equal(0, strip.ProgressionContainer.Scale.Y);
        Assert.DoesNotContain(Dailies, quest => quest.Claimed);

        // This quest is already full, so a further trigger changes nothing that the strip could
        // show.
        Trackers.PassGoTracker.TriggerQuests();
        Assert.False(Trackers.QuestStrip.IsUpdateScheduled);
    }

    [Fact]
    public void Marks_on_the_way_pay_once_each()
    {
        BeginAtHome();
        var row = Scene.Current.Add(new SubGoalQuestItemView(Items.RowVisuals, [0.25f, 0.5f, 1],
            [new(Items.Cash, 1), new(Items.Cash, 20), new(Items.Cash, 300)]));
        row.Init(Weekly, System, Wallet.Economy);
        Trackers.WeeklyGoalTracker.TriggerQuests(60);
        var cash = Owned("Cash");
        Loop.Run(() => row.Refresh(true));
        // The second refresh passes the same marks again and must not pay for them. With 60 of 100
        // the marks at 25 and 50 are reached, which gives 1 + 20 = 21, and the 300 at the end stay
        // out.
        Loop.Run(() => row.Refresh(true));
        Assert.Equal(cash + 21, Owned("Cash"));
        Assert.Equal([true, true, false], row.ProgressBarGoals.Select(goal => goal.Checkmark.Active));
        row.ResetGoals();
        Assert.False(row.SubGoalClaimed(0));
    }

    /// <summary>
    /// The list is narrowed after the game has begun, so the quests drawn at the start are replaced
    /// by a new draw. The wait lets the home screen come to rest before a test taps on it.
    /// </summary>
    void BeginWith(params string[] trackers)
    {
        BeginAtHome();
        var list = Trackers.DailyQuestList;
        list.CityTaskItemConfigs = [.. list.CityTaskItemConfigs.Where(it => trackers.Contains(it.ConditionTypeName))];
        Trackers.QuestsScreen.SetupDailyQuests();
        Player.Wait(5);
    }

    /// Days pass with the game open, and then she presses something.
    void Pass(int days)
    {
        LetPass(TimeSpan.FromDays(days));
        // Asking for the time tells the game that days have passed. The tap that follows gives it
        // the occasion to act on that.
        Loop.Run(() => OlvixApi.GetBackendTime());
        Player.Tap("Board");
        Player.Wait(1);
    }
}
