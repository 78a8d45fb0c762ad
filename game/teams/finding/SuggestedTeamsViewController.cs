using static Wendlow.TeamCalls;

namespace Wendlow;

/// Lists open teams with room, anew each time.
public sealed class SuggestedTeamsViewController : FragmentController<SuggestedTeamsView>
{
    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;

    public override void InitView(SuggestedTeamsView view) { }

    public override Task Activate(CancellationToken token)
    {
        View.Active = true;
        View.List.Await(Ask());
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        View.List.AddActions(actions, team => TeamsTabViewController.GoToTeam(team, token), AskAgain);

        void AskAgain()
        {
            View.List.Show(null);
            View.List.Await(AskLater(token));
        }
    }

    static async Task<List<WendlowTeamData>?> AskLater(CancellationToken token)
    {
        await Game.Seconds(ServiceCalls.AskAgain, token);
        return await Ask();
    }

    static Task<List<WendlowTeamData>?> Ask() => ServiceCalls.Ask(() => Teams.GetTeams());
}
