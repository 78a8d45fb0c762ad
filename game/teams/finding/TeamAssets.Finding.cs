namespace Wendlow;

/// The screens for finding, founding and running a team.
partial class TeamAssets
{
    public FindTeamViewController FindTeamScreen => assets.Get<FindTeamViewController>(it =>
    {
        it.SuggestedTeamsViewController = SuggestedTeamsScreen;
        it.CreateTeamViewController = CreateTeamScreen;
        it.SearchTeamViewController = SearchTeamScreen;
        it.ViewLoader = OnTeamsPage(() => new FindTeamView());
    });

    public SuggestedTeamsViewController SuggestedTeamsScreen => assets.Get<SuggestedTeamsViewController>(it =>
    {
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new SuggestedTeamsView());
    });

    public SearchTeamViewController SearchTeamScreen => assets.Get<SearchTeamViewController>(it =>
    {
        it.FindTeamViewController = FindTeamScreen;
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new SearchTeamView());
    });

    public CreateTeamViewController CreateTeamScreen => assets.Get<CreateTeamViewController>(it =>
    {
        it.SelectTeamBadgeViewController = TeamBadgeScreen;
        it.SelectCountryViewController = all.Profile.CountryPicker;
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new CreateTeamView());
    });

    public EditTeamViewController EditTeamScreen => assets.Get<EditTeamViewController>(it =>
    {
        it.SelectTeamBadgeViewController = TeamBadgeScreen;
        it.SelectCountryViewController = all.Profile.CountryPicker;
        it.ConfirmViewController = TeamMembersDialog;
    });

    public SelectTeamBadgeViewController TeamBadgeScreen => assets.Get<SelectTeamBadgeViewController>();
    public InputViewController KickReasonScreen => assets.Get<InputViewController>();
    public ConfirmViewController TeamMembersDialog => assets.Get<ConfirmViewController>();

    public TeamMembersViewController TeamMembersScreen => assets.Get<TeamMembersViewController>(it =>
    {
        WireMembers(it);
        it.ViewLoader = InMyTeam(() => new TeamMembersView());
    });

    public TeamMembersViewController TeamMembersInPopup => assets.Get<TeamMembersViewController>(WireMembers);

    public TeamMembersPopupViewController TeamMembersPopup =>
        assets.Get<TeamMembersPopupViewController>(it => it.TeamMembersViewController = TeamMembersInPopup);

    public DevDoor TeamMembersDoor => assets.Get<DevDoor>(it => it.To("Team members", async stack =>
    {
        var teams = WendlowManager.TeamsManager;
        TeamMembersPopup.Init(teams.MyTeam ?? (await teams.GetTeams()).FirstOrDefault());
        await stack.Push(TeamMembersPopup);
    }));

    NestedViewLoader InFindTeam(Func<Node> make) => new(() => FindTeamScreen.ViewLoader.GetView<FindTeamView>()!.Page, make);

    void WireMembers(TeamMembersViewController members)
    {
        members.TeamsTabViewController = TeamsTab;
        members.EditTeamViewController = EditTeamScreen;
        members.ProfilePopupViewController = all.Profile.ProfileScreen;
        members.InputViewController = KickReasonScreen;
        members.ConfirmViewController = TeamMembersDialog;
    }
}
