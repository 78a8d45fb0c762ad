using System.Reflection;
using Wendlow;
using static Wendlow.TeamLogEntryData;
using Fault = Tests.Backend.Fault;
using Line = Tests.Backend.Line;

namespace Tests.Teamwork;

public sealed class TeamPageTests : TeamPage
{
    [Theory]
    [InlineData(true, "Cockpit")]
    [InlineData(false, "Foxes (1st)")]
    public void A_service_that_takes_its_time_holds_nobody_on_the_page(bool hasTeam, string expected)
    {
        AdaFounds(open: true);
        if (!hasTeam)
            Play("Ben");
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world)));
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        Player.WaitFor("Roll");
        ClaimLevels();
        HomeScreen.Items.TeamsUnlock.AlwaysOwned = true;
        line.Faults = _ => Fault.Silent;
        Player.Tap("Team");
        Player.Wait(0.05f);
        Player.Tap("Board");
        Player.Wait(1);
        Assert.Same(HomeScreen.HomeViewTabViewController, HomeScreen.CurrentController);
        Player.Tap("Team");
        Player.Wait(1);
        Assert.Contains(Scene.All<LoadingIcon>(), it => it.Shown);
        // What comes while something else is shown over the page is there afterwards.
        line.Faults = _ => Fault.None;
        Loop.Run(() => HomeScreen.PublicSuspend(() => Game.Seconds(40)));
        Player.WaitFor(expected);
        Player.Wait(0.5f);
        Assert.DoesNotContain(Scene.All<LoadingIcon>(), it => it.Shown);
    }

    [Fact]
    public void Who_has_looked_at_the_teams_settings_can_leave_though_the_service_is_slow()
    {
        AdaFounds(open: true);
        using var line = BeginOnBadLine(() => false, "find");
        Player.WaitFor("Roll");
        OpenPage();
        Player.Tap(Scene.First<TeamMembersView>()!.EditButton);
        Settle();
        line.Faults = _ => Fault.Silent;
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Player.Tap("Board");
        Player.Wait(2);
        Assert.Same(HomeScreen.HomeViewTabViewController, HomeScreen.CurrentController);
    }

    [Fact]
    public void Without_a_connection_the_page_says_so_and_not_that_she_has_no_team_or_mates()
    {
        AdaFounds(open: true);
        var isLost = true;
        using var line = BeginOnBadLine(() => isLost, "find");
        // "Team" or "team": several lines tell of it.
        ExpectError("eam");
        Player.WaitFor("Roll");
        OpenPage();
        Player.WaitFor("No connection");
        Assert.False(Player.Sees("Create"));

        TapTab(2);
        isLost = false;
        Loop.Run(() => Teams.RefreshMyTeam());
        isLost = true;
        TapTab(3);
        Player.WaitFor("No connection");
        Assert.False(Player.Sees("Cockpit"));
        isLost = false;
        Player.WaitFor("Cockpit");
        Assert.False(Player.Sees("No connection"));
    }

    [Fact]
    public void Teams_to_join_come_by_themselves_when_the_connection_is_back()
    {
        AdaFounds(open: true);
        Play("Ben");
        var isLost = true;
        using var line = BeginOnBadLine(() => isLost, "aggregate");
        // "Team" or "team": several lines tell of it.
        ExpectError("eam");
        Player.WaitFor("Roll");
        OpenPage();
        Player.WaitFor("No connection");
        isLost = false;
        Player.WaitFor("Foxes (1st)");
        Assert.False(Player.Sees("No connection"));
        Tap("View");
        Player.WaitFor("Join");
    }

    [Fact]
    public void The_page_is_locked_at_first_and_new_until_it_has_been_seen()
    {
        BeginAtHome();
        TapTab(3);
        Player.WaitFor("Teams open at 220 points.");
        Assert.False(Preferences.Player.Has("SeenTeamsTab"));

        HomeScreen.Items.TeamsUnlock.AlwaysOwned = true;
        TapTab(2);
        var badge = HomeScreen.GetView().GetNotification(3);
        Assert.True(badge.Shown);
        TapTab(3);
        TapTab(2);
        Assert.False(badge.Shown);
        Player.WaitFor("Roll");
    }

    [Fact]
    public void Of_a_team_that_is_not_his_he_sees_neither_chat_nor_news()
    {
        var id = AdaFounds(open: false);
        Play("Ben");
        OpenPage();
        Visit();
        Tap("News");
        Tap("Chat");
        Assert.Contains(Scene.Current.FindAll<Label>(), it => it.Text == "Join a team to chat.");
        var page = Scene.First<ActiveTeamView>()!;
        Assert.Equal(ActiveTeamView.ActiveTeamTabs.Info, page.TabBarStateChanger.CurrentState);
        Player.Tap(page.BackButton);
        Settle();
        Assert.False(page.Shown);

        Visit();
        Player.Strike(Key.Escape);
        Settle();
        Assert.False(page.Shown);
        Assert.Same(HomeScreen.TeamsTab, HomeScreen.CurrentController);

        void Visit()
        {
            Loop.Run(async () => await HomeScreen.TeamsTab.GoToTeam(await Teams.GetTeam(id), default));
            Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(3));
        }
    }

    [Fact]
    public void The_news_are_filtered_as_she_has_chosen()
    {
        AdaFounds(open: true);
        Loop.Run(() => WendlowManager.AddTeamLogEntry(LogEntryType.Travelled, new CityPayload { CityName = "Rome" }));
        Loop.Run(() => WendlowManager.AddTeamLogEntry(LogEntryType.CityCompleted, new CityPayload { CityName = "Paris" }));
        OpenPage();
        Tap("News");
        var news = Scene.First<TeamActivityView>()!;
        Assert.Equal([LogEntryType.CityCompleted], news.LogsScrollerPool.GetData().Select(it => it.Type));
        Player.Tap(news.Toggles[1]);
        Assert.Equal(2, news.LogsScrollerPool.GetData().Count);
        Assert.Equal(1, Preferences.Player.Int("logs_filter_TravelUpdates"));

        TapTab(2);
        TapTab(3);
        Assert.True(news.Shown && news.Toggles[1].On);
    }

    [Fact]
    public void Coming_back_from_the_board_adds_no_listener_and_asks_nothing()
    {
        AdaFounds(open: true);
        OpenChat();
        TapTab(2);
        for (var i = 0; i < 3; i++)
            Loop.Run(() => HomeScreen.PublicSuspend(() => Task.CompletedTask));
        var asked = false;
        Loop.Run(() =>
        {
            var loading = HomeScreen.TeamsTab.Load(HomeScreen.HUDHost.FlowStackHandle!.FlowStack!, Game.RunToken);
            asked = Loop.WorksOutside || !loading.IsCompleted;
            return loading;
        });
        Assert.False(asked);

        OpenChat();
        Say("Once");
        Assert.Equal(["Once"], Shown.Select(it => it.Message));
        var events = HomeScreen.EventFeatureController;
        var listeners = (Delegate)events.GetType().GetField("_onFeatureAvailableChanged", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(events)!;
        Assert.Single(listeners.GetInvocationList(), it => it.Target is TeamActivityViewController);
    }
}
