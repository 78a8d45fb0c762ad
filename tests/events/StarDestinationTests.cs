/*
 * Takes a player with her team to a far place and back. Arrive unlocks teams and their events,
 * Found creates a team, FlyThere joins through the list and remembers the place in _place; Fly
 * does the three in a row. Score adds points for the team, and GoPastTheEnd moves the service's
 * clock beyond the end so that the result falls due. Points and GoPastTheEnd read _place and
 * therefore work only after a flight. Other tests break the line, remove her from the team or
 * leave the service silent.
 */
using LiveOps;
using Tests.Backend;
using Tests.Home;
using Wendlow;

namespace Tests.Events;

/// A week at a far place, from the button to the reward.
public sealed class StarDestinationTests : HomeGame
{
    const string Won = "Your team brings home";

    /// What the goals of 100 and 300 points bring together.
    const int TwoGoals = 30;

    /// <summary>
    /// Set by FlyThere on arrival and null until then.
    /// </summary>
    SpecialDestinationBackendData _place = null!;

    /// <summary>
    /// True from joining until the result is settled, so during the stay too and not only after the
    /// end.
    /// </summary>
    static bool IsDue => WendlowUserDataManager.GetJoinedStarDestinationEvents().Count > 0;
    static TeamsManager<WendlowTeamData, WendlowUserData> Teams => WendlowManager.TeamsManager;
    static StarDestinationTopView Bar => Scene.First<StarDestinationTopView>()!;
    /// <summary>
    /// Makes a new object at each use. LastSeenScore therefore shows what is kept outside the
    /// object, as after a restart.
    /// </summary>
    StarDestinationItemConfig Points => new(Wallet.Economy, _place.Name, null);

    /// <summary>
    /// A score of 350 passes the goals of 100 and 300 in one step.
    /// </summary>
    [Fact]
    public void Two_goals_passed_at_once_play_one_after_the_other_and_pay_nothing_yet()
    {
        Fly();
        var dice = Owned("Dice");
        Score(350);
        // Two updates overlap on purpose, as neither is awaited. The bar must still go through
        // each stop once, in order.
        HomeScreen.UpdateStarDestinationScoreVisually().Forget();
        HomeScreen.UpdateStarDestinationScoreVisually().Forget();

        // Waits for the stops in turn: both goals first, then the score itself.
        foreach (var rest in new[] { 100, 300, 350 })
            Loop.StepUntil(() => Points.LastSeenScore == rest, what: $"the bar at {rest}");
        // The wallet holds the last goal passed, 300, and not the score of 350. The dice are
        // untouched because goals pay only with the result.
        Assert.Equal((300, dice), (Wallet.Economy.AmountOf(Points), Owned("Dice")));

        Player.Tap(Bar.ToastButton);
        Player.WaitFor($"{TwoGoals}");
        Player.Tap(Bar.RewardsButton);
        Player.WaitFor($"{_place.Name} rewards");
        Player.WaitFor("Only here");
    }

    [Fact]
    public void The_ranking_leads_to_a_team_whose_name_stays_text()
    {
        Fly();
        Player.Tap(Bar.ToplistButton);
        Player.WaitFor("Ranking");
        Player.Wait(1);
        Player.Tap(Scene.First<StarDestinationToplistView>()!.TeamScrollerViewPool.StickyCellView!.Button);
        // The tags must be readable as characters. Were they taken as markup, only the bare name
        // would show.
        Assert.True(Player.Sees("<b>Gulls</b>"));
        Player.Tap("Team");
        Loop.StepUntil(() => Top is TeamMembersPopupViewController);
    }

    [Fact]
    public void The_end_waits_for_the_round_and_the_result_is_paid_once_though_she_closes_it_at_once()
    {
        Fly();
        // Her tile on the board at home, noted now to check after the return that her piece stands
        // where she left it.
        var tile = WendlowUserDataManager.CurrentJourney.CompletedBoards[0].PlayerTileIndex;
        Score(350);
        Roll(1);
        // The question has to be open before the time runs out, or there would be no round for the
        // end to wait for.
        Loop.StepUntil(() => SeesQuestion);
        GoPastTheEnd();
        Player.Wait(1);
        // A second past the end she is still at the place, because the question is unanswered.
        Assert.True(HomeScreen.TravelledToStarDestination);
        AnswerRight();

        Loop.StepUntil(() => Top is StarDestinationCollectViewController, what: "the result");
        Assert.Equal((false, tile), (HomeScreen.TravelledToStarDestination, BoardController.BoardGame.PlayerItem!.GetItem()!.PosIndex));
        var dice = Owned("Dice");
        ((StarDestinationCollectViewController)Top!).Close();
        // Closed without a tap on Collect, the result must still be settled and saved before the
        // game is begun again.
        Loop.StepUntil(() => !IsDue && !Loop.WorksOutside);

        // The game closes while the dice fly.
        Begin();
        Loop.Step();
        Player.WaitFor("Roll");
        Player.Wait(2);
        var document = WendlowUserDataManager.Data;
        // A die may have grown back meanwhile.
        Assert.InRange(Owned("Dice"), dice + TwoGoals, dice + TwoGoals + 1);
        // Nothing is due any more and the place is counted once. The best score is checked as at
        // least 350, since the answer in the last round may have added to it. The -1 shows that
        // the seen score was cleared.
        Assert.Equal((false, 1, true, -1), (IsDue, document.SDTotalKOTH, document.SDHighestScore >= 350, Points.LastSeenScore));
    }

    [Fact]
    public void A_result_that_was_left_open_or_got_no_standings_comes_again()
    {
        Fly();
        Score(350);
        GoPastTheEnd();
        Player.WaitFor(Won);

        // Beginning again closes the game with the result still open. This time the standings
        // fail, so she gets the notice instead.
        using var line = BeginOnBadLine(() => true, "pvp-get-event-players");
        Player.WaitFor(text => text.StartsWith("The standings did not arrive"), "the notice");
        var dice = Owned("Dice");
        Player.Tap("Continue");
        Loop.StepUntil(() => Top == HomeScreen);
        // Continue after the notice pays nothing and leaves the result due.
        Assert.Equal((true, dice), (IsDue, Owned("Dice")));

        // The game has no item type for this place's points, as when the place was served only after the start.
        Wallet.Economy.RemoveFactories([Wallet.Economy.GetFactory(Points.TypeName)!]);
        line.Faults = _ => Fault.None;
        // Collects from the list this time, without another start.
        OpenList();
        Player.Tap("Collect");
        Player.WaitFor(Won);
        Player.Tap("My team");
        Player.WaitFor("You");
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Top is StarDestinationsPopupViewController);
        Player.Wait(1);
        // Back in the list the row offers nothing more to collect, and the 30 dice came once.
        Assert.Equal((false, dice + TwoGoals, false), (IsDue, Owned("Dice"), Player.Sees("Collect")));
    }

    [Fact]
    public void The_row_of_a_team_queues_no_second_result_and_only_a_real_time_counts_as_queued()
    {
        Fly();
        Score(350);
        var content = HomeScreen.DestinationEventContent;
        var contest = _place.OccurrenceGameEvent!;
        // The place is still open here, so looking at the contest must not queue a result.
        Loop.Run(() => content.FetchEventAndCheckIfClaimViable(contest, _place.StartTime));
        Assert.False(content.IsCollectQueued());

        // Text that is no number, zero and a negative number do not count as queued; a positive
        // time does.
        foreach (var (text, queued) in new[] { ("x", false), ("0", false), ("-5", false), ("1700000000", true) })
        {
            Preferences.Player.Set(StarDestinationEventContent.ClaimDataPrefsKey, text);
            Assert.Equal(queued, content.IsCollectQueued());
        }
        // The last text of the loop is still stored, so there is an entry to clear. It goes at
        // once, while the claim needs the service and is waited for.
        content.Collect();
        Assert.Null(new StoredTimestamp(StarDestinationEventContent.ClaimDataPrefsKey).Value);
        Loop.StepUntil(contest.IsClaimed);
    }

    [Fact]
    public void Without_a_team_she_is_led_to_where_she_founds_one()
    {
        // Arrive founds no team, so the flight must offer to create one.
        Arrive();
        OpenList();
        Player.Tap("Fly there");
        Player.Tap("Create a team");
        Player.WaitFor("Create the team");
    }

    [Fact]
    public void Thrown_out_at_the_place_she_comes_home_and_scores_there_for_her_next_team()
    {
        Fly();
        Score(50);
        // Only the service knows at first. RefreshMyTeam brings the news into the game, which then
        // has to take her home.
        ThrowOut();
        Loop.Run(() => Teams.RefreshMyTeam());
        Loop.StepUntil(() => !HomeScreen.TravelledToStarDestination && Top == HomeScreen, what: "her city");

        Found("Terns");
        FlyThere();
        Score(350);
        // 350 and not 400: the 50 points made for the old team stay behind.
        Assert.Equal(350, HomeScreen.DestinationEventContent.CachedScore);
    }

    [Fact]
    public void Thrown_out_while_her_game_is_closed_she_takes_no_points_along()
    {
        Fly();
        Score(350);
        HomeScreen.UpdateStarDestinationScoreVisually().Forget();
        // Makes sure that there is a seen score to clear; otherwise the check for -1 below would
        // prove nothing.
        Loop.StepUntil(() => Points.LastSeenScore == 350);
        Player.Tap("Back to the city");
        Loop.StepUntil(() => !HomeScreen.TravelledToStarDestination && Top == HomeScreen);
        Player.Wait(2);
        HasSeenOffers(OlvixApi.AssumedBackendTime.ToUnixTimestamp());
        // Noted before the start that clears them, to serve as the old values in the last two
        // assertions.
        var (team, joined) = (Teams.TeamId, WendlowUserDataManager.GetJoinedStarDestinationEvents().ToArray());
        // Saves while she is still a member, so the next start loads a team and a joined place
        // that no longer hold.
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        ThrowOut();
        Begin();
        Loop.Step();
        Player.WaitFor("Roll");
        Assert.Equal((0, -1), (Wallet.Economy.AmountOf(Points), Points.LastSeenScore));
        AssertChanged("TeamId", team, null);
        AssertChanged("joinedStarDestinations", joined, new object[0]);
    }

    [Fact]
    public void What_is_sold_to_members_leaves_the_board_with_her_team()
    {
        Arrive();
        Found("Gulls");
        // Only a visible button counts, here and after she has left.
        Loop.StepUntil(() => Scene.First<TeamOfferButtonItemView>(hidden: false) != null);
        Loop.Run(() => Teams.LeaveTeam());
        Loop.StepUntil(() => Scene.First<TeamOfferButtonItemView>(hidden: false) == null);
    }

    [Fact]
    public void A_team_that_the_start_could_not_fetch_is_still_hers()
    {
        Arrive();
        Found("Gulls");
        HasSeenOffers(OlvixApi.AssumedBackendTime.ToUnixTimestamp());
        // The calls named find fail from the start on, so the game begins without her team's data.
        using var line = BeginOnBadLine(() => true, "find");
        // "Team" or "team": several lines tell of it.
        ExpectError("eam");
        Player.WaitFor("Roll");

        OpenList();
        Player.Tap("Fly there");
        // She must read of the broken line and not be asked to create a team, as a player without
        // one is.
        Player.WaitFor("No connection. Please try again.");
        Player.Tap("All right");
        var chest = (TeamChestEventViewController)BoardController.TeamChestEventContent.GetViewController();
        chest.Init(BoardController.TeamChestEventContent, null);
        // The chest's screen is pushed directly, to see that it gives the same message.
        Stack.Push(chest).Forget();
        Player.WaitFor("No connection. Please try again.");
        chest.Close();
        Player.WaitFor("Roll");

        // On the way the line breaks again, and she is home.
        ExpectError("pvp-join");
        // Now the team can be fetched and only joining fails, which breaks the journey halfway.
        line.Faults = call => call.Contains("pvp-join") ? Fault.CallIsLost : Fault.None;
        OpenList();
        Player.Tap("Fly there");
        Player.WaitFor("No connection. Please try again.");
        Player.Tap("All right");
        Player.WaitFor("Roll");

        line.Faults = _ => Fault.None;
        // Works without another call to Found, so the team was kept all along.
        FlyThere();
    }

    [Fact]
    public void Whatever_the_service_is_slow_to_bring_can_be_left()
    {
        Arrive();
        Found("Gulls");
        HasSeenOffers(OlvixApi.AssumedBackendTime.ToUnixTimestamp());
        // Nothing fails at first. This start only provides a line whose faults can be changed
        // later.
        using var line = BeginOnBadLine(() => false, "find");
        Player.WaitFor("Roll");
        FlyThere();
        var assets = BoardController.Assets;
        // Both screens get their subject before the service falls silent, so that they open
        // waiting for data.
        assets.Profile.ProfileScreen.Init("somebody");
        assets.Teams.TeamMembersPopup.Init(Teams.MyTeam);
        line.Faults = _ => Fault.Silent;
        IViewController[] screens =
        [
            assets.Destinations.DestinationsScreen, assets.Destinations.DestinationToplistScreen, assets.Teams.TeamMembersPopup,
            assets.Profile.ProfileScreen, assets.Ranking.LeaderboardScreen,
        ];
        foreach (var screen in screens)
        {
            Stack.Push(screen).Forget();
            Player.Wait(1);
            // Checked first, because a screen that never opened would also pass the test of
            // leaving.
            Assert.Same(screen, Top);
            Player.Strike(Key.Escape);
            Player.Wait(1);
            Assert.Same(HomeScreen, Top);
        }
    }

    [Fact]
    public void The_open_place_comes_first_then_the_two_that_ended_last()
    {
        BeginAtHome();
        var now = OlvixApi.AssumedBackendTime;
        // Week 0 began a day ago and is open. Week -1 ended a day ago, week -2 eight days ago, and
        // week 1 begins in six days.
        var places = new[] { 1, -2, 0, -4, -1, -3 }.Select(week => new SpecialDestinationBackendData
        {
            Id = week,
            StartTime = now.AddDays(7 * week - 1).ToUnixTimestamp(),
            EndTime = now.AddDays(7 * week + 6).ToUnixTimestamp(),
        });
        // Then come all others. Each of these groups goes forward in time.
        Assert.Equal([0, -2, -1, -4, -3, 1], StarDestinationsPopupView.SortDestinations([.. places]).Select(place => place.Id));
    }

    void Arrive()
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(2000);
        Items.TeamsUnlock.AddUpgradeItemConfig(Wallet.Economy, 1);
        Unlock(Items.TeamEventsUnlock);
        // Lets the tabs take up the unlocks made just above.
        HomeScreen.HomeViewTabViewController.UpdateUI();
    }

    /// <summary>
    /// Returns once the list is fully faded in, so that the taps that follow meet a finished
    /// screen.
    /// </summary>
    void OpenList()
    {
        Player.Wait(1);
        TapAtEdge(Scene.First<StarDestinationsHudButtonItemView>()!);
        Loop.StepUntil(() => Scene.First<StarDestinationsPopupView>() is { ContentCG.Alpha: 1 }, what: "the list");
    }

    void Fly()
    {
        Arrive();
        // The tags in the name are there for the ranking test; the other tests do not depend on
        // them.
        Found("<b>Gulls</b>");
        FlyThere();
    }

    void Found(string name) => Loop.Run(() => Teams.CreateTeam(new() { Name = name, Description = "We fly.", CreatorCountryCode = "SE" }));

    void FlyThere()
    {
        OpenList();
        Player.Tap("Fly there");
        Loop.StepUntil(() => HomeScreen.TravelledToStarDestination && Top == HomeScreen, what: "the arrival");
        // Read only after the arrival, when the home screen has a current place.
        _place = HomeScreen.GetCurrentSpecialDestination()!.Data;
    }

    /// By the service, and the game has not heard of it yet.
    void ThrowOut()
    {
        // Takes her id out of the team's Players at the service. Needs a team, as its id names the
        // document.
        var thrownOut = new PullQuery { PullType = "teams", PullField = "Players", PullValues = [OlvixApi.PlayerID], In = true };
        Loop.Run(() => OlvixApi.SendRequest(OlvixApi.BuildCustomSaveRequest<UpdateCountResults>(thrownOut, "pull", Teams.TeamId!)));
    }

    void Score(int points) => Loop.Run(() => HomeScreen.AddScoreToCurrentStarDestination(points));

    void GoPastTheEnd()
    {
        var then = DateTimeOffset.FromUnixTimeSeconds(_place.EndTime).AddMinutes(1);
        // Sets the clock by its distance from real time, to one minute after the end.
        WaitFor(world => Task.FromResult(world.Clock.Offset = then - DateTimeOffset.UtcNow));
        // The game learns the new time only by asking for it.
        Loop.Run(() => OlvixApi.GetBackendTime());
        HasSeenOffers(then.ToUnixTimeSeconds());
    }

    /// Otherwise the day's offers would open before anything else.
    static void HasSeenOffers(long then)
    {
        // Stored as Unix seconds in text form, for the time at which the game will look.
        Preferences.Player.Set(AutoPopupManager.LastSeenOfferCarouselKey, $"{then}");
        Preferences.Player.Save();
    }
}
