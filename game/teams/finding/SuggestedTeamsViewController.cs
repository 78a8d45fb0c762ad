using static Wendlow.TeamCalls;

namespace Wendlow;

/// Lists open teams with room, anew each time.
public sealed class SuggestedTeamsViewController : FragmentController<SuggestedTeamsView>
{
    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;

    public override void InitView(SuggestedTeamsView view) { }

    public override async Task Activate(CancellationToken token)
    {
        View.Active = true;
        var teams = await ServiceCalls.Ask(() => Teams.GetTeams());
        if (View.Alive)
            View.List.Show(teams);
    }

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        View.List.AddActions(actions, team => TeamsTabViewController.GoToTeam(team, token));
}
