using static Wendlow.TeamCalls;

namespace Wendlow;

/// Who is in a team, on its page and over other screens.
partial class TeamAssets
{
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
        TeamMembersPopup.Init(Teams.MyTeam ?? (await Teams.GetTeams()).FirstOrDefault());
        await stack.Push(TeamMembersPopup);
    }));

    void WireMembers(TeamMembersViewController members)
    {
        members.TeamsTabViewController = TeamsTab;
        members.EditTeamViewController = EditTeamScreen;
        members.ProfilePopupViewController = all.Profile.ProfileScreen;
        members.InputViewController = KickReasonScreen;
        members.ConfirmViewController = TeamMembersDialog;
    }
}
