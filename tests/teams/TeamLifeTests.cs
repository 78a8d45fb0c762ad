/*
 * Takes players through founding, searching, joining, being let in or removed, and leaving, and
 * follows the points they earn for their team. Where a screen could show a mere guess, the result
 * is read from the service with Teams.GetTeam. Points are tested by losing calls, by starting
 * without the team's record and by putting an older player record back, and have to count exactly
 * once. Experience must be added while the intended fault is in force, and Settle gives the game
 * time to act on it before the fault is lifted. Leave and Write hold the steps that several tests
 * share.
 */
using System.Text.Json.Nodes;
using Tests.Backend;
using Wendlow;

namespace Tests.Teamwork;

/// Finding, founding and leaving a team, by its screens.
public sealed class TeamLifeTests : TeamPage
{
    static TeamMembersView Members => Scene.First<TeamMembersView>()!;
    static TeamForm Form => Scene.First<TeamForm>(hidden: false)!;

    [Fact]
    public void She_founds_a_team_with_a_clean_name_and_changes_it_later()
    {
        Play("Ada");
        OpenPage();
        Tap("Create");
        Write(Form.NameInputField, " Fo!x ");
        Tap("Create the team");
        // The blanks and the exclamation mark are dropped, and the three letters left are too few
        // for a name, so no team is founded.
        Assert.Equal(("Fox", false), (Form.NameInputField.Text, Teams.InTeam));

        // Added behind the Fox that is already there. Double blanks and angle brackets go, and the
        // rest is cut at 20 letters, which falls after the second letter of the last city. The
        // name is then full, so the x typed at its beginning is refused.
        Write(Form.NameInputField, "es  <på> väg till Москва nu");
        // A letter in the middle of a full name pushes none out at its end.
        Player.Strike(Key.Home);
        Player.Type("x");
        Write(Form.DescriptionInputField, "<b>We</b> travel {0}");
        Player.Tap(Form.SelectBadgeButton);
        Settle();
        Player.Tap(Scene.First<SelectTeamBadgeView>()!.TeamItemViewPool.GetItemViews()[5].SelectButton);
        Tap("OK");
        Tap("Create the team");
        // Tags and braces have to appear as she typed them, neither styled nor filled in.
        Player.WaitFor("<b>We</b> travel {0}");
        Assert.Equal(("Foxes på väg till Мо", 5, true), (Teams.MyTeam!.Name, Teams.MyTeam.Avatar, Teams.MyTeam.Public));

        Tap("Edit");
        Player.Tap(Form.TeamToggleOpenButtonRight);
        Settle();
        // The switch changes only the form; the team itself stays public until she saves.
        Assert.True(Teams.MyTeam.Public);
        Tap("Save");
        Player.WaitFor("Leave");
        Player.WaitFor("By request");
        Assert.False(Teams.MyTeam.Public);
        Assert.False(Members.ExpandDescriptionButton.Shown);
    }

    [Fact]
    public void A_held_button_raises_the_points_to_join_as_far_as_her_own()
    {
        Play("Ada");
        Wallet.Economy.UpdateItem(HomeScreen.Items.Experience.Create(12));
        OpenPage();
        Tap("Create");
        // The button is held for longer than a tap, so that it repeats. The count has to stop at
        // 12, the experience she was given above, and a single tap on the other button then takes
        // off one.
        Player.Press(Form.IncreaseLevelButton.Box.Center);
        Player.Wait(4);
        Player.Release();
        Settle();
        Assert.Equal("12", Form.RequiredLevelText.Text);
        Player.Tap(Form.ReduceLevelButton);
        Player.WaitFor("11");
    }

    [Fact]
    public void He_finds_a_closed_team_is_let_in_and_removed_again()
    {
        var id = AdaFounds(open: false);
        Play("Ben");
        OpenPage();
        Tap("Search");
        // A piece from the middle of the name Foxes (1st), with its bracket, so the search must
        // take it as plain text and not just match beginnings.
        Write(Scene.First<SearchTeamView>()!.SearchInputField, "s (1");
        Player.Strike(Key.Enter);
        Tap("View");
        Tap("Join");
        // The team is closed, so Join only asks. He takes the wish back and asks again, and Ada
        // should then find one that stands.
        Tap("Withdraw");
        Tap("Join");
        Player.WaitFor("Withdraw");

        Play("Ada");
        OpenPage();
        Tap("Members");
        Player.WaitFor("Ben wants to join.");
        Tap("Let in");
        Player.Tap(Members.Seats.Single(seat => seat.GetItem()?.Username == "Ben").InteractionButton);
        Tap("Make admin");
        Loop.StepUntil(() => Members.FindAll<Chip>().Any(chip => chip is { Shown: true, Text: "Admin" }));
        Settle();
        Player.Tap(Members.Seats.Single(seat => seat.GetItem()?.Username == "Ben").InteractionButton);
        Tap("Remove from team");
        Player.WaitFor("Remove Ben");
        Player.Wait(0.5f);
        // The first Enter accepts the question, the text typed next is the reason, and the second
        // Enter sends it. The reason is looked for in the team's log below.
        Player.Strike(Key.Enter);
        Settle();
        Player.Type("Too quiet");
        Player.Strike(Key.Enter);
        Settle();
        Player.WaitFor("1/30");
        Settle();
        Assert.Contains(Do(() => Teams.GetTeam(Teams.TeamId!))!.TeamLogEntries, entry => entry.Payload is KickPayload { Reason: "Too quiet" });

        Play("Ben");
        AssertOutOf(id);
        OpenPage();
        // With no team left, his page goes back to suggesting some.
        Player.WaitFor("Suggested");
    }

    [Fact]
    public void Who_waits_on_the_teams_page_sees_there_that_he_was_let_in()
    {
        var id = AdaFounds(open: false);
        Play("Ben");
        OpenPage();
        Tap("Search");
        Write(Scene.First<SearchTeamView>()!.SearchInputField, "Foxes");
        Player.Strike(Key.Enter);
        Tap("View");
        Tap("Join");
        Player.WaitFor("Withdraw");
        // He is no member yet.
        Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!.Push(BoardController.Assets.Profile.ProfileScreen, PlayerIds["Ben"]).Forget();
        Settle();
        Assert.False(Scene.First<ProfilePopupView>()!.TeamButton.Shown);
        Player.Strike(Key.Escape);
        // Admitted in the server's records while his page is open. He taps nothing more on it, so
        // the page has to find out by itself as time passes.
        Store(documents =>
        {
            var teams = new Wendlow.Server.Teams(documents);
            Assert.True(teams.Admit(teams.Get(id)!, PlayerIds["Ben"]));
        });
        Player.Wait(12);
        Player.WaitFor("Leave");
    }

    [Fact]
    public void Who_was_let_in_without_hearing_of_it_is_led_to_that_team_when_she_wants_another()
    {
        AdaFounds(open: true);
        Play("Ben");
        using var line = BeginOnBadLine(() => false, "push");
        ExpectError("already in a team");
        Player.WaitFor("Roll");
        OpenPage();
        Tap("View");
        // The service carries out the joining, but its answer is lost, so Ben is a member while
        // his game tells him that it failed.
        line.Faults = call => call == "POST push" ? Fault.AnswerIsLost : Fault.None;
        Tap("Join");
        Loop.StepUntil(() => Player.Sees("That did not work. Try again."));
        line.Faults = _ => Fault.None;

        TapTab(2);
        TapTab(3);
        Tap("Create");
        Write(Form.NameInputField, "Owls");
        Write(Form.DescriptionInputField, "We hoot");
        Tap("Create the team");
        // Two members means that he was brought to Ada's team. A newly founded Owls would have
        // shown one.
        Player.WaitFor("2/30");
    }

    /// <summary>
    /// In the first case the service never gets the points; in the second it counts them but the
    /// game does not learn of it. The game cannot tell the two apart, yet the sum must be 2000
    /// more, not 1000 and not 3000.
    /// </summary>
    [Theory]
    [InlineData(Fault.CallIsLost)]
    [InlineData(Fault.AnswerIsLost)]
    public void Points_that_her_team_did_not_get_go_along_with_the_next_and_count_once(Fault fault)
    {
        var id = AdaFounds(open: true);
        using var line = BeginOnBadLine(() => false, "inc");
        ExpectError("background");
        Player.WaitFor("Roll");
        var before = Do(() => Teams.GetTeam(id))!.WeeklyScore;
        line.Faults = call => call == "POST inc" ? fault : Fault.None;
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(1));
        // Gives the spoiled call time to go out before the line is mended.
        Settle();
        line.Faults = _ => Fault.None;
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(1));
        Settle();
        Assert.Equal(before + 2000, Do(() => Teams.GetTeam(id))!.WeeklyScore);
    }

    [Fact]
    public void Points_from_before_the_teams_record_has_come_go_along_with_the_next()
    {
        var id = AdaFounds(open: true);
        var before = Do(() => Teams.GetTeam(id))!.WeeklyScore;
        var isLost = true;
        using var line = BeginOnBadLine(() => isLost, "find");
        // "Team" or "team": several lines tell of it.
        ExpectError("eam");
        Player.WaitFor("Roll");
        // The calls that find the team fail from the start, so these 1000 points are earned before
        // its record is there. They must be kept until RefreshMyTeam has brought it and the next
        // 1000 are sent.
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(1));
        Settle();
        isLost = false;
        Loop.Run(() => Teams.RefreshMyTeam());
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(1));
        Settle();
        Assert.Equal(before + 2000, Do(() => Teams.GetTeam(id))!.WeeklyScore);
    }

    [Fact]
    public void Points_that_she_earns_once_more_after_a_crash_count_once()
    {
        var id = AdaFounds(open: true);
        Play("Ada");
        Player.WaitFor("Roll");
        var before = Do(() => Teams.GetTeam(id))!.Score;
        JsonObject? stored = null;
        // Her record as it was before she earned anything here, kept to be put back as if the
        // later state had been lost.
        Store(documents => stored = documents.Get(Wendlow.Server.Accounts.Players, PlayerIds["Ada"]));
        Earn(2);

        Play("Ben");
        // Put back while Ben plays, so that Ada's next start reads the older record.
        Store(documents => documents.Put(Wendlow.Server.Accounts.Players, PlayerIds["Ada"], stored!));
        Play("Ada");
        Player.WaitFor("Roll");
        // She had already brought 2000. After the step back her first 1000 lie within those and
        // add nothing; the next 2000 take her to 3000, of which 1000 are new. The team gains 3000
        // in all, not 5000.
        Earn(1);
        Earn(2);
        Assert.Equal(before + 3000, Do(() => Teams.GetTeam(id))!.Score);

        void Earn(int thousands)
        {
            Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(thousands));
            Settle();
        }
    }

    [Fact]
    public void The_points_of_her_last_seconds_change_teams_with_her()
    {
        var foxes = AdaFounds(open: true);
        Play("Ben");
        Do(() => Teams.JoinTeam(foxes));
        var before = Do(() => Teams.GetTeam(foxes))!.Score;
        OpenPage();
        // There is no Settle in this Earn, unlike in the test before, so she starts to leave right
        // after earning.
        Earn();
        Leave();
        Assert.Equal(before, Do(() => Teams.GetTeam(foxes))!.Score);

        Tap("Create");
        Write(Form.NameInputField, "Bears");
        Write(Form.DescriptionInputField, "We travel");
        Earn();
        Tap("Create the team");
        Player.WaitFor("Leave");
        // The 1000 earned just before leaving the Foxes and the 1000 earned while filling in the
        // form both count for the new team.
        Assert.Equal(2000, Do(() => Teams.GetTeam(Teams.TeamId!))!.Score);

        void Earn() => Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(1));
    }

    [Fact]
    public void Teams_that_would_turn_her_away_are_suggested_last()
    {
        var strict = AdaFounds(open: true);
        Play("Cleo");
        Do(() => Teams.CreateTeam(new() { Name = "Bears", Description = "We travel", Public = true }));
        Play("Ben");
        // The Foxes have the same high weekly score in both rounds, so only the points they ask
        // for can move them. At 0 they stand first; at 1,000,000 she could not join, and the Bears
        // move ahead of them.
        foreach (var (points, first) in new[] { (0, "Foxes (1st)"), (1_000_000, "Bears") })
        {
            Store(documents =>
            {
                var teams = new Wendlow.Server.Teams(documents);
                var team = teams.Get(strict)!;
                (team.MinLevel, team.WeeklyScore) = (points, 5000);
                teams.Save(team);
            });
            OpenPage();
            Player.WaitFor(first);
            Settle();
            Assert.Equal(first, Scene.First<SuggestedTeamsView>()!.List.Pool.GetItemViews()[0].GetItem()!.Name);
            // Leaves the page, so that the next round opens it afresh and loads the list again.
            Player.Tap("Board");
            Settle();
        }
    }

    [Fact]
    public void A_leader_who_leaves_hands_over_and_may_not_return_at_once()
    {
        var id = AdaFounds(open: true);
        Play("Ben");
        OpenPage();
        Tap("View");
        Tap("Join");
        Player.WaitFor("2/30");

        Play("Ada");
        Leave();
        Tap("View");
        // Ben is the only one left, so the lead has to pass to him. Ada is then refused when she
        // tries to come straight back.
        Assert.Equal([PlayerIds["Ben"]], Do(() => Teams.GetTeam(id))!.Admins);
        Tap("Join");
        Player.WaitFor(text => text.StartsWith("You can return in"));
    }

    [Fact]
    public void When_the_only_leader_of_three_leaves_one_of_the_others_leads()
    {
        var id = AdaFounds(open: true);
        foreach (var name in new[] { "Ben", "Cleo" })
        {
            Play(name);
            Do(() => Teams.JoinTeam(id));
        }

        Play("Ada");
        Assert.Equal(3, Teams.MyTeam!.Members);
        Leave();
        Player.WaitFor("Suggested");
        var team = Do(() => Teams.GetTeam(id))!;
        Assert.Equal([PlayerIds["Ben"], PlayerIds["Cleo"]], team.Players);
        // Exactly one leader, who must be one of the two that stayed; which of them is left open.
        Assert.Contains(Assert.Single(team.Admins!), team.Players!);
        Assert.Equal((false, 2), (Teams.InTeam, team.Members));
    }

    [Fact]
    public void Leaving_that_fails_costs_her_nothing()
    {
        var id = AdaFounds(open: true);
        Play("Ben");
        Do(() => Teams.JoinTeam(id));
        ExpectError("");
        // The service stops while the question is open, so the page still loads and only the
        // leaving itself fails.
        Leave(() => WaitFor(world => world.Stop()));
        Loop.StepUntil(() => Members.FindAll<Label>().Any(label => label.Text == "That did not work. Try again."));
        // The waiting time before a return must not begin for a team that she never left.
        Assert.True(Teams.InTeam && !WendlowUserDataManager.IsTeamOnCooldown(id));
    }

    /// <summary>
    /// Runs whileAsked between the question and its acceptance, the one moment a caller cannot
    /// reach from outside.
    /// </summary>
    void Leave(Action? whileAsked = null)
    {
        OpenPage();
        Tap("Members");
        Tap("Leave");
        whileAsked?.Invoke();
        Player.Tap(Scene.First<ConfirmView>()!.AcceptButton);
        Settle();
    }

    /// <summary>
    /// Types into the field without clearing it, so a second call adds to the text of the first.
    /// </summary>
    void Write(Field input, string text)
    {
        Player.Tap(input);
        Player.Type(text);
        Settle();
    }
}
