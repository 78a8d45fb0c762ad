/*
 * Shows how a player finds, founds and edits a team, and how its members are listed. Find puts a
 * page under the tabs for finding a team, and Members builds the list that the member samples
 * share. Begin starts the game and loads the badges; Fill and Members call it themselves, so their
 * callers don't. Teams and players are both made from Names, which keeps their ids in step.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Finding a team, founding one, and its members.
static class TeamMemberSamples
{
    /// <summary>
    /// The order matters: the first two are the admins, index 3 holds a pass and index 4 asks to
    /// join. The names also serve as player ids, so they must differ from one another.
    /// </summary>
    static readonly string[] Names = ["Rosalind", "Maximiliana Featherstonehaugh", "<size=900%>Cem", "Zoë", "Kwame"];

    public static Node2D CrewSuggested()
    {
        Begin();
        WendlowManager.TeamsManager = new();
        // Only the function that returns 30 is given; the other parts of the manager are null, as
        // the picture is made from the teams below.
        WendlowManager.TeamsManager.Init(null, null, () => 30, null, null, null, null, null, null, null);
        var page = new SuggestedTeamsView();
        // The position serves as the badge, so the three teams get 0, 1 and 2.
        page.List.Show([.. new[] { "The Night Owls", "WWWWWWWWWWWWWWWWWWWW", "Foxes (1st)" }.Select((name, i) => Team(name, i))]);
        return Find(page, FindTeamView.FindTeamTabs.Suggested);
    }

    public static Node2D CrewSearch()
    {
        var page = new SearchTeamView { SearchInputField = { Text = "Penguins" } };
        page.List.Show([]);
        return Find(page, FindTeamView.FindTeamTabs.Search);
    }

    public static Node2D CrewFounding()
    {
        var page = new CreateTeamView();
        Fill(page.Form);
        return Find(page, FindTeamView.FindTeamTabs.Create);
    }

    public static Node2D CrewEditing()
    {
        var view = new EditTeamView();
        Fill(view.Form);
        // Must follow Fill, which puts the team's usual description into the form. Seven times 48
        // characters make 336, enough to test a long text.
        view.Form.DescriptionInputField.Text = string.Concat(Enumerable.Repeat("We roll every day and send dice to all who ask. ", 7));
        return view;
    }

    public static Node2D CrewBadges()
    {
        Begin();
        var view = new SelectTeamBadgeView();
        // Begin has to run first, since it loads the badges. Index 5 is marked as selected.
        view.TeamItemViewPool.SetForEach(WendlowManager.TeamAvatarSprites!.Index(),
            (badge, cell) => cell.Init(new(badge.Index, badge.Item) { Selected = badge.Index == 5 }));
        return view;
    }

    public static Node2D CrewMembers() => OnTable(Members());

    public static Node2D CrewUnreached() => new TeamsTabView { LacksTeam = true };

    public static Node2D CrewMembersUnreached()
    {
        var view = Members();
        // Shows the same team again with no players, in place of the list that Members filled in.
        view.ShowTeam(Team("The Night Owls", 10), [], 12);
        return OnTable(view);
    }

    public static Node2D CrewPopup()
    {
        var popup = new TeamMembersPopupView();
        popup.Content.Add(Members(narrow: true));
        return popup;
    }

    public static Node2D CrewGone()
    {
        var popup = new TeamMembersPopupView();
        popup.ShowGone(true);
        return popup;
    }

    /// <summary>
    /// Values follow from the index. The scores fall by whole-number division: 120000, 60000,
    /// 24000, 12000, 7058. The last sessions lie 0, 10, 20, 30 and 40 days before the assumed
    /// backend time.
    /// </summary>
    internal static List<WendlowUserData> Players() =>
    [
        .. Names.Select((name, i) => new WendlowUserData
        {
            PlayerId = name,
            Username = name,
            PlayerScore = 120_000 / (i * i + 1),
            CountryCode = "SE",
            UserProfileData = new() { ProfileAvatarIndex = i, ProfileColorIndex = i },
            LastSessionEnded = OlvixApi.AssumedBackendTime.AddDays(-10 * i).ToUnixTimestamp(),
            PurchasedPassExpiresAt = i == 3 ? long.MaxValue : 0,
        }),
    ];

    static void Begin()
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        TeamBadges.Load();
    }

    /// <summary>
    /// Members is the count of Names, 5, even where the view is given no players. The lists of
    /// players and admins are new ones for each team, so changing them leaves Names alone.
    /// </summary>
    static WendlowTeamData Team(string name, int badge) => new()
    {
        Name = name,
        Avatar = badge,
        Members = Names.Length,
        Score = 248_210,
        MinLevel = 500,
        Players = [.. Names],
        Admins = [.. Names[..2]],
        Description = "We play in the evening and help each other with dice. Be kind, say hello, and tell us when you are away for more than a week.",
    };

    /// <summary>
    /// Starts the game itself and then shows a team without a name, so a caller that wants other
    /// values must set them afterwards.
    /// </summary>
    static void Fill(TeamForm form)
    {
        Begin();
        form.Show(Team("", 11));
        form.ShowCountry("PT");
    }

    static TeamMembersView Members(bool narrow = false)
    {
        Begin();
        var view = new TeamMembersView(narrow) { Active = true, JoinButton = { Active = false }, CancelJoinButton = { Active = false } };
        // The last player is the one who asks to join, and is also in the list of members shown
        // next.
        view.ShowJoinRequest(Players()[4]);
        view.ShowTeam(Team("The Night Owls", 10), Players(), 12);
        return view;
    }

    /// <summary>
    /// The tab must be the one that belongs to the page, as nothing here checks it. The page is
    /// made active by hand after it is added.
    /// </summary>
    static TeamsTabView Find(Node2D page, FindTeamView.FindTeamTabs tab)
    {
        var view = new FindTeamView { Active = true };
        view.Page.Add(page).Active = true;
        view.TabBarStateChanger.SetState(tab);
        return OnTable(view);
    }

    static TeamsTabView OnTable(Node2D screen)
    {
        var tab = new TeamsTabView();
        tab.Page.Add(screen);
        return tab;
    }
}
