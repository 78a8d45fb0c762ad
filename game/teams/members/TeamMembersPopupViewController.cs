namespace Wendlow;

/// Shows a team over whatever screen has named it. All that its page offers works here too.
public sealed class TeamMembersPopupViewController : ManagedViewController<TeamMembersPopupView>, IDependentViewController<WendlowTeamData?>
{
    readonly PrefabContainerViewLoader _membersLoader = new(() => new TeamMembersView(narrow: true));
    WendlowTeamData? _teamData;
    int _openings;

    public TeamMembersPopupViewController() => ViewLoader = ViewLoader.Template(() => new TeamMembersPopupView());

    /// The popup's own page, not that of the teams tab.
    public TeamMembersViewController TeamMembersViewController { get; set; } = null!;

    public void Init(WendlowTeamData? input) => _teamData = input;

    public override void InitView(TeamMembersPopupView view)
    {
        _openings++;
        _membersLoader.Init(view.Content);
        TeamMembersViewController.ViewLoader = _membersLoader;
        TeamMembersViewController.Init(_teamData);
    }

    public override async Task InternalPush(FlowStack stack, TeamMembersPopupView view, CancellationToken token)
    {
        var opening = _openings;
        await Leavable.Await(() => TeamMembersViewController.Activate(token), view.CloseButton, Close, token);
        await RunActions(actions =>
        {
            view.ShowGone(!TeamMembersViewController.ShowsTeam);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            TeamMembersViewController.AddActions(stack, this, actions, token);
        });
        // A member's profile may have opened the popup anew, and the list belongs to that opening.
        if (opening == _openings)
            await TeamMembersViewController.Deactivate(token);
    }

    protected override async Task Show(CancellationToken token)
    {
        await TeamMembersViewController.Load(Stack, token);
        await base.Show(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        await base.Hide(token);
        await TeamMembersViewController.Unload(token);
    }
}
