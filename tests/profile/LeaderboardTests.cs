/*
 * Plays through the ranking page against rivals and teams that are written straight into the
 * documents of the service. BeginAmong comes first in each test: it starts the game, stores the
 * rivals, saves the player and lowers the threshold for the ranking. Open or OpenPlayers then
 * leads to the page. The scores of the rivals follow from their numbers, so names and places can
 * be worked out: behind all of them, her place is their count plus one.
 */
using System.Text.Json.Nodes;
using Tests.Streak;
using Wendlow;

namespace Tests.Profile;

public sealed class LeaderboardTests : StreakPlay
{
    static LeaderboardView Page => Scene.First<LeaderboardView>()!;
    static TrailmoorPlayerScrollerViewPool Players => Page.Players.PlayerScrollerViewPool;

    // From place 1000 on nobody is told her number.
    [Theory]
    [InlineData(4, "5")]
    [InlineData(141, "142")]
    [InlineData(1499, "-")]
    public void Her_own_row_is_in_sight_wherever_she_stands(int better, string place)
    {
        BeginAmong(better);
        OpenPlayers();
        Player.WaitFor(place);
        Assert.True(Players.StickyCellView!.IsPlayer);

        Players.JumpTo(120).Forget();
        // The row to look for depends on how far the list goes: with 4 rivals the last is Rival 3,
        // and with 141 or more Rival 122 lies close to the target of the jump.
        Player.WaitFor($"Rival {Math.Min(better - 1, 122)}");
        Player.WaitFor(place);

        Player.Tap(Players.StickyCellView.Button);
        Player.Tap("Profile");
        Loop.StepUntil(() => Scene.First<ProfilePopupView>()?.EditProfileButton.Shown == true, what: "her own profile");
    }

    [Fact]
    public void Of_two_quick_choices_only_the_last_is_shown_and_the_kind_of_list_is_kept()
    {
        BeginAmong(60);
        OpenPlayers();
        var list = Controller.Assets.Ranking.PlayerRanking;
        list.Init(TopListPeriodType.Monthly, regional: false);
        list.Activate(default).Forget();
        list.Init(TopListPeriodType.Weekly, regional: false);
        Finish(list.Activate(default));
        Player.WaitFor("61");
        // The answer for the month may come late; this second gives it time to overwrite the week,
        // if it could.
        Player.Wait(1);
        // By the week Rival 59 leads with 700 + 59 = 759, whereas by the month Rival 0 does.
        Assert.Equal("Rival 59", Players.CellViews.First().GetItem()!.Username);
        Assert.True(Player.Sees("759"));

        Choose(Page.PeriodButton, "This month");
        Player.WaitFor("Rival 0");
        Player.Strike(Key.Escape);
        Open();
        // 9,000 is the total of Rival 0, so the period has gone back to all time while the list
        // still shows players.
        Player.WaitFor("9,000");
        Assert.True(Player.Sees("All time") && Player.Sees("Players"));
    }

    [Fact]
    public void On_a_Monday_last_weeks_points_do_not_count()
    {
        // The rivals have points, but for the week before, so she is alone on the list and stands
        // at index 0.
        BeginAmong(3, weeksAgo: 1);
        WendlowUserDataManager.Data.WeeklyPeriod = OlvixApi.AssumedBackendTime.AddDays(-7).GetWeekPeriodInt();
        WendlowUserDataManager.Data.WeeklyScore = 77;
        OpenPlayers();
        Choose(Page.PeriodButton, "This week");
        Loop.StepUntil(() => Players.StickyCellView is { Active: true, DataIndex: 0 }, what: "her row at the top");
        Assert.DoesNotContain(Player.VisibleTexts(), text => text.StartsWith("Rival") || text == "77");
    }

    [Fact]
    public void Teams_come_first_and_a_row_leads_to_the_members()
    {
        BeginAmong(1);
        Open();
        Player.WaitFor("Owls");
        Player.Wait(1);
        Assert.Null(Page.Teams.TeamScrollerViewPool.StickyCellView);
        Player.Tap(Page.TypeButton);
        Player.Tap(Page.PeriodButton);
        Player.WaitFor("This week");
        // Opening one choice closes the other.
        Assert.False(Player.Sees("Players"));
        Player.Strike(Key.Escape);
        Player.Tap(Page.PeriodButton);
        Player.WaitFor("This week");
        Player.Tap("Owls");
        Player.WaitFor("Team");
        // The tap on the row came while the choice was open; it closes the choice and opens the
        // team as well.
        Assert.False(Player.Sees("This week"));
        Player.Tap("Team");
        // BeginAmong stores rival0 as the single member of this team.
        Player.WaitFor("1/30");
    }

    [Fact]
    public void Her_team_is_pinned_at_its_place_before_its_row_has_come()
    {
        BeginAmong(1);
        WaitFor(world => Task.FromResult(world.Documents.Together(() =>
        {
            for (var i = 0; i < 70; i++)
                world.Documents.Put("teams", $"crew{i}", new() { ["Name"] = $"Crew {i}", ["Score"] = 9000 - i });
            return 0;
        })));
        Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly." }));
        Open();
        Player.WaitFor("Gulls");
        // The 70 crews and the Owls all have more points than a new team, hence place 72.
        Player.WaitFor("72");

        // She has moved, and her team has not.
        WendlowUserDataManager.Data.CountryCode = "FR";
        Player.Tap(Page.RegionButton);
        Player.Tap(Page.RegionalButton);
        Player.WaitFor(Terms.Get("Leaderboard/Empty"));
        Player.Wait(1);
        Assert.False(Player.Sees("Gulls"));
    }

    [Fact]
    public void Without_the_service_the_page_says_so_and_can_be_left()
    {
        BeginAmong(1);
        ExpectError("Still error from");
        // The service is stopped only now, since BeginAmong has to write to it.
        WaitFor(world => world.Stop());
        Open();
        Player.WaitFor("No connection");
        Player.Wait(1);
        Player.Tap(Page.CloseButton);
        Player.WaitFor("Roll");
    }

    /// <summary>
    /// Rules that give nothing for either are refused with an error, and others with +100 for a
    /// souvenir hold instead. A zero for cards alone is accepted and takes the line about cards
    /// away.
    /// </summary>
    [Theory]
    [InlineData("""{"ScorePerSouvenir": 70, "ScorePerCard": 0}""", "+70", false)]
    [InlineData("""{"ScorePerSouvenir": 0, "ScorePerCard": 0}""", "+100", true)]
    public void The_explanation_shows_the_rules_that_hold(string rules, string souvenir, bool cardsCount)
    {
        BeginAmong(1);
        ExpectError("It makes no sense");
        SetRemote("ToplistScore", rules);
        Open();
        Player.WaitFor("Owls");
        Player.Wait(0.5f);
        Player.Tap(Page.OnboardingButton);
        Player.WaitFor(souvenir);
        Assert.Equal(cardsCount, Player.Sees("New card"));
        Player.Strike(Key.Escape);
        Player.WaitFor("Owls");
    }

    [Fact]
    public void Streaks_have_a_ranking_whose_rows_lead_to_teams()
    {
        BeginAmong(70);
        UnlockStreak();
        OpenScreen();
        Player.Wait(3);
        Player.Tap(Screen.LeaderboardButton);
        Player.WaitFor("71");
        Player.Wait(1);
        // Rival 0 is the one with a team; the others have a null TeamId, so their rows would lead
        // to none.
        Player.Tap("Rival 0");
        Loop.StepUntil(() => Scene.First<TeamMembersPopupView>() != null, what: "the team");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Running streaks");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Daily streak");
    }

    /// She begins behind so many rivals. In the ranking of the week their order is the other way round.
    void BeginAmong(int rivals, int weeksAgo = 0)
    {
        Sit();
        var week = OlvixApi.AssumedBackendTime.AddDays(-7 * weeksAgo).GetWeekPeriodInt();
        var month = OlvixApi.AssumedBackendTime.GetMonthPeriodInt();
        // Both sides of the membership are written and must agree: rival0 names owls as its team,
        // and owls lists rival0.
        WaitFor(world => Task.FromResult(world.Documents.Together(() =>
        {
            world.Documents.Put("teams", "owls", new() { ["Name"] = "Owls", ["Score"] = 500, ["Players"] = new JsonArray("rival0") });
            for (var i = 0; i < rivals; i++)
                world.Documents.Put("player", $"rival{i}", new()
                {
                    ["Username"] = $"Rival {i}",
                    ["useDevMode"] = false,
                    ["TeamId"] = i == 0 ? "owls" : null,
                    ["PlayerScore"] = 9000 - i,
                    ["MonthlyPeriod"] = month,
                    ["MonthlyScore"] = 5000 - i,
                    ["WeeklyPeriod"] = week,
                    ["WeeklyScore"] = 700 + i,
                    ["DailyStreakData"] = new JsonObject { ["CurrentStreak"] = 2000 - i },
                });
            return 0;
        })));
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        // The button for the ranking depends on progress, so the threshold is set to 0 before
        // UpdateUI looks at it again.
        HomeScreen.HomeViewTabViewController.MinLeaderboardProgression = 0;
        HomeScreen.HomeViewTabViewController.UpdateUI();
    }

    void Open()
    {
        Player.WaitFor("Roll");
        Player.Tap(Scene.First<HomeTabView>()!.LeaderboardButton);
        Player.WaitFor("Ranking");
    }

    void OpenPlayers()
    {
        Open();
        // The page opens with the teams, so the switch to players waits until they are there.
        Player.WaitFor("Owls");
        Choose(Page.TypeButton, "Players");
        Player.WaitFor("Rival 0");
    }

    void Choose(Button selector, string entry)
    {
        Player.Wait(0.5f);
        Player.Tap(selector);
        Player.Tap(entry);
    }
}
