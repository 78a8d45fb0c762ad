using static Wendlow.TeamCalls;

namespace Wendlow;

/// Lists open teams with room, anew each time. Until they come she can go elsewhere.
public sealed class SuggestedTeamsViewController : FragmentController<SuggestedTeamsView>
{
    /// Null once its answer is shown.
    Task<List<WendlowTeamData>?>? _asking;

    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;

    public override void InitView(SuggestedTeamsView view) { }

    public override Task Activate(CancellationToken token)
    {
        View.Active = true;
        View.Loading.SetLoading(View.TeamItemViewPool.GetItemViews().Count == 0);
        _asking = Ask();
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        View.List.AddActions(actions, team => TeamsTabViewController.GoToTeam(team, token));
        if (_asking != null)
            actions.Add(Answer, Show);
    }

    static Task<List<WendlowTeamData>?> Ask() => ServiceCalls.Ask(() => Teams.GetTeams());

    async Task<List<WendlowTeamData>> Answer(CancellationToken token)
    {
        while (true)
        {
            if (await _asking!.WaitAsync(token) is { } teams)
                return teams;
            Show(null);
            await Game.Seconds(ServiceCalls.AskAgain, token);
            _asking = Ask();
        }
    }

    void Show(List<WendlowTeamData>? teams)
    {
        if (teams != null)
            _asking = null;
        View.Loading.SetLoading(false);
        View.List.Show(teams);
    }
}
