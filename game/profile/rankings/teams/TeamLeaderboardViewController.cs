namespace Wendlow;

/// The ranking of teams. A row leads to a team's members.
public sealed class TeamLeaderboardViewController : RankingFragment<TeamLeaderboardView, TeamLeaderboardCellView, WendlowTeamData>
{
    public TeamMembersPopupViewController TeamMembersPopupViewController { get; set; } = null!;

    protected override TrailmoorTeamScrollerViewPool Pool => View.TeamScrollerViewPool;
    protected override ContextMenu Menu => View.ContextMenu;
    protected override string MenuTerm => "Teams/Info";

    protected override async Task Inspect(WendlowTeamData team, FlowStack stack, CancellationToken token)
    {
        var before = WendlowManager.TeamsManager.TeamId;
        TeamMembersPopupViewController.Init(team);
        await TeamMembersPopupViewController.Push(stack, token);
        // She has joined or left a team on that popup, so another row is hers.
        if (!IsClosing && WendlowManager.TeamsManager.TeamId != before)
            await Refresh(token);
    }
}
