namespace Wendlow;

/// Leads a player without a team to where she founds or finds one.
public sealed class StarDestinationsNoTeamViewController : ManagedViewController<StarDestinationsNoTeamView>
{
    public StarDestinationsNoTeamViewController() => ViewLoader = ViewLoader.Template(() => new StarDestinationsNoTeamView());

    public override void InitView(StarDestinationsNoTeamView view) { }

    public override Task InternalPush(FlowStack stack, StarDestinationsNoTeamView view, CancellationToken token) => RunActions(actions =>
    {
        actions.AddTeamDoors(stack, view.CreateTeamButton, view.JoinTeamButton);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });
}
