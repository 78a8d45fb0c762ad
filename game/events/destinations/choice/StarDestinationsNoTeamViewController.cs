namespace Wendlow;

/// Leads a player without a team to where she founds or finds one.
public sealed class StarDestinationsNoTeamViewController : ManagedViewController<StarDestinationsNoTeamView>
{
    public StarDestinationsNoTeamViewController() => ViewLoader = ViewLoader.Template(() => new StarDestinationsNoTeamView());

    public override void InitView(StarDestinationsNoTeamView view) { }

    protected override Task InternalPush(FlowStack stack, StarDestinationsNoTeamView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(new FlowAction(view.CreateTeamButton.OnClickAsync, () => GoToTeams(ActionNames.CreateTab)));
        actions.Add(new FlowAction(view.JoinTeamButton.OnClickAsync, () => GoToTeams(ActionNames.FindTab)));
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    void GoToTeams(string tab) => Stack.GoHome(new(ActionNames.SelectTab, Payload: $"{HomeView.TeamsPage}"), new(tab));
}
