/*
 * Drives the form for founding and editing a team, the search tab and the pickers by taps and
 * keys, and checks texts and choices after a refusal, a closed picker or a failed call. The
 * service fails in two ways: LoseTheService stops it altogether, while the line from
 * BeginOnBadLine spoils the calls that its Faults function picks, until that function is replaced.
 * Results arrive over several steps, so Sees waits for a text where Says looks just once.
 * SaveAnotherCountry ends at the open question, and its callers decide how that is answered.
 */
using Tests.Backend;
using Tests.Profile;
using Wendlow;

namespace Tests.Teamwork;

/// Writing into a team's form, its pickers, and what stays when the service is away.
public sealed class TeamFormTests : TeamPage
{
    const string DidNotWork = "That did not work. Try again.";

    /// <summary>
    /// Looked up anew at each use, since the form comes and goes. It is null while no form is
    /// visible, so tests that wait for the form to appear or leave ask the scene directly.
    /// </summary>
    static TeamForm Form => Scene.First<TeamForm>(hidden: false)!;

    [Fact]
    public void She_is_told_which_text_is_short_keeps_her_caret_and_sees_all_of_a_long_description()
    {
        OpenTab("Create");
        Tap("Create the team");
        Sees("The name needs 4 to 20 letters.");
        Write(Form.NameInputField, "Fes");
        Player.Strike(Key.Home);
        Player.Strike(Key.Right);
        // The caret stands behind the F. The o makes it Foes, the exclamation mark is refused, and
        // the x typed next gives Foxes only if the refusal left the caret behind the o.
        Player.Type("o!");
        Sees("A team's name cannot hold this letter.");
        Player.Type("x");
        Assert.Equal("Foxes", Form.NameInputField.Text);
        Player.Wait(3);
        Tap("Create the team");
        Sees("The description needs at least 4 letters.");

        // The phrase has 20 letters, so 16 of them make 320, of which the field keeps 300. The
        // label with exactly that length must show them without overflowing.
        Write(Form.DescriptionInputField, string.Concat(Enumerable.Repeat("We Travel The World ", 16)));
        var writing = Form.DescriptionInputField.FindAll<Label>().Single(label => label.Text.Length == 300);
        Assert.False(writing.Overflows);
    }

    [Fact]
    public void Escape_keeps_the_marked_badge_and_the_cross_takes_it_back()
    {
        OpenTab("Create");
        MarkBadge(5);
        Player.Strike(Key.Escape);
        Settle();
        Assert.Same(WendlowManager.GetTeamAvatarSprite(5), Form.SelectedBadge.Picture);
        // The cross undoes just the marking made in this visit: badge 7 is dropped and badge 5,
        // kept by Escape before, is back.
        Player.Tap(MarkBadge(7).CloseButton);
        Settle();
        Assert.Same(WendlowManager.GetTeamAvatarSprite(5), Form.SelectedBadge.Picture);
    }

    [Fact]
    public void A_search_and_a_founding_that_fail_keep_what_she_wrote()
    {
        OpenTab("Search");
        var search = Scene.First<SearchTeamView>()!;
        Write(search.SearchInputField, "Foxes");
        LoseTheService();
        Player.Strike(Key.Enter);
        Sees(DidNotWork);
        // A failed search must not look like one that found nothing.
        Assert.Equal(("Foxes", false), (search.SearchInputField.Text, search.NoResultsContainer.Shown));
        // The founding below fails with the same words, so time passes first, lest the search's
        // notice be taken for the new one.
        Player.Wait(4);

        Tap("Create");
        Write(Form.NameInputField, "Foxes");
        Write(Form.DescriptionInputField, "We travel");
        Tap("Create the team");
        Sees(DidNotWork);
        Assert.Equal(("Foxes", "We travel", false), (Form.NameInputField.Text, Form.DescriptionInputField.Text, Teams.InTeam));
    }

    [Fact]
    public void A_search_that_takes_its_time_holds_nobody()
    {
        Play("Ada");
        using var line = BeginOnBadLine(() => false, "");
        Player.WaitFor("Roll");
        OpenPage();
        var tabs = Scene.First<FindTeamView>()!.FindAll<Tabs>().Single();
        Tap("Search");
        Write(Scene.First<SearchTeamView>()!.SearchInputField, "Foxes");
        line.Faults = _ => Fault.Silent;
        Player.Strike(Key.Enter);
        Player.Tap("Create");
        Player.Wait(0.5f);
        // Tab 1 is Create, reached while the search was still without an answer.
        Assert.Equal(1, tabs.Chosen);
        line.Faults = _ => Fault.None;
        Tap("Search");
        Player.WaitFor("No such team");
    }

    /// <summary>
    /// When the answer to the find call is lost she ends up in the team without another tap. When
    /// the answer to the teams call is lost she is told of a failure, and her second tap has to end
    /// with her in a team.
    /// </summary>
    [Theory]
    [InlineData("POST find", false)]
    [InlineData("POST teams", true)]
    public void A_team_whose_founding_got_no_answer_is_hers_at_the_latest_when_she_tries_again(string silent, bool again)
    {
        Play("Ada");
        using var line = BeginOnBadLine(() => false, "");
        // "Team" or "team": several lines tell of it.
        ExpectError("eam");
        Player.WaitFor("Roll");
        OpenPage();
        Tap("Create");
        Write(Form.NameInputField, "Foxes");
        Write(Form.DescriptionInputField, "We travel");
        line.Faults = call => call == silent ? Fault.AnswerIsLost : Fault.None;
        Tap("Create the team");
        // Either end may come, depending on the case, so the wait accepts both and the next line
        // checks which it was.
        Loop.StepUntil(() => Teams.InTeam || Says(DidNotWork));
        Assert.Equal(again, Says(DidNotWork));
        line.Faults = _ => Fault.None;
        if (again)
            Tap("Create the team");
        Loop.StepUntil(() => Teams.InTeam);
    }

    [Fact]
    public void A_new_country_is_saved_only_when_she_agrees_and_then_holds_for_a_fortnight()
    {
        var id = SaveAnotherCountry();
        Player.Tap(Scene.First<ConfirmView>(hidden: false)!.CancelButton);
        Settle();
        // Asked from the service, because the form could show the chosen country although nothing
        // was saved.
        Assert.NotEqual("IS", Do(() => Teams.GetTeam(id))!.CreatorCountryCode);
        Tap("Save");
        Tap("Yes");
        Loop.StepUntil(() => Scene.First<TeamForm>(hidden: false) == null, what: "the form to leave");
        Settle();
        Settle();
        Tap("Edit");
        Loop.StepUntil(() => Scene.First<TeamForm>(hidden: false) != null, what: "the form");
        Assert.False(Form.CountrySelectionButton.Enabled);

        var team = Do(() => Teams.GetTeam(id))!;
        Assert.Equal("IS", team.CreatorCountryCode);
        var edit = new EditTeamViewController();
        // A fortnight is 1,209,600 seconds. Moving the change back by 600 less keeps the country
        // locked, with ten minutes to spare for the time since the save; the further 601 below
        // make it 1,209,601, just past the limit.
        team.CountryChangedTimestamp -= 14 * 24 * 3600 - 600;
        edit.Init(team);
        Assert.False(edit.CanChangeCountry);
        team.CountryChangedTimestamp -= 601;
        edit.Init(team);
        Assert.True(edit.CanChangeCountry);
    }

    [Fact]
    public void A_save_that_fails_leaves_the_country_free_to_change()
    {
        SaveAnotherCountry();
        // The service stops only now, since founding the team and opening the form needed it.
        LoseTheService();
        Tap("Yes");
        Sees("Unknown error...");
        Settle();
        Assert.True(Form.CountrySelectionButton.Enabled);
    }

    /// <summary>
    /// Compares the whole text of a label and counts only labels that are shown.
    /// </summary>
    static bool Says(string text) => Scene.All<Label>().Any(label => label.Shown && label.Text == text);

    void Sees(string text) => Loop.StepUntil(() => Says(text), what: text);

    void OpenTab(string tab)
    {
        Play("Ada");
        OpenPage();
        Tap(tab);
    }

    void LoseTheService()
    {
        ExpectError("");
        WaitFor(world => world.Stop());
    }

    /// <summary>
    /// Leaves the picker open and returns it, so that the caller can choose between Escape and the
    /// cross.
    /// </summary>
    SelectTeamBadgeView MarkBadge(int index)
    {
        Player.Tap(Form.SelectBadgeButton);
        Settle();
        var picker = Scene.First<SelectTeamBadgeView>()!;
        Player.Tap(picker.TeamItemViewPool.GetItemViews()[index].SelectButton);
        Settle();
        return picker;
    }

    /// Changes the country and saves, as far as the question whether she means it.
    string SaveAnotherCountry()
    {
        var id = AdaFounds(open: true);
        OpenPage();
        Tap("Members");
        Tap("Edit");
        Player.Tap(Form.CountrySelectionButton);
        Player.PickCountry(Loop, "IS");
        Settle();
        Tap("Save");
        Player.WaitFor("Yes");
        return id;
    }

    void Write(Field input, string text)
    {
        Player.Tap(input);
        Player.Type(text);
        Settle();
    }
}
