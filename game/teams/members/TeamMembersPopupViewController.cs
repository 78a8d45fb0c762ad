namespace Wendlow;

/// Shows a team over whatever screen has named it. All that its page offers works here too.
public sealed class TeamMembersPopupViewController : ManagedViewController<TeamMembersPopupView>, IDependentViewController<WendlowTeamData?>
{
    readonly PrefabContainerViewLoader _membersLoader = new(() => new TeamMembersView(narrow: true));
    WendlowTeamData? _teamData;

    public TeamMembersPopupViewController() => ViewLoader = ViewLoader.Template(() => new TeamMembersPopupView());

    /// The popup's own page, not that of the teams tab.
    public TeamMembersViewController TeamMembersViewController { get; set; } = null!;

    public void Init(WendlowTeamData? input) => _teamData = input;

    public override void InitView(TeamMembersPopupView view)
    {
        _membersLoader.Init(view.Content);
        TeamMembersViewController.ViewLoader = _membersLoader;
        TeamMembersViewController.Init(_teamData);
    }

    public override Task InternalPush(FlowStack stack, TeamMembersPopupView view, CancellationToken token) => RunActions(actions =>
    {
        view.ShowGone(!TeamMembersViewController.ShowsTeam);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        TeamMembersViewController.AddActions(stack, this, actions, token);
    });

    protected override async Task Show(CancellationToken token)
    {
        await TeamMembersViewController.Load(Stack, token);
        await View.AwaitContent(() => TeamMembersViewController.Activate(token), Close, Token);
        await base.Show(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        // In this order, or the card would be empty while it goes.
        await base.Hide(token);
        await TeamMembersViewController.Deactivate(token);
        await TeamMembersViewController.Unload(token);
    }
}
