/*
 * Asks for open teams at each activation and gives the running request to the list, without
 * waiting for it. If the answer is null, AskAgain hands the list a new request that starts after a
 * pause, and this repeats with each further null.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// Lists open teams with room, anew each time. Those that would turn her away today stand last.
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
            // Null lets the card for a missing connection appear when nothing else is on show. It
            // comes before Await, which leaves the loading icon off while that card is up.
            View.List.Show(null);
            View.List.Await(AskLater(token));
        }
    }

    static async Task<List<WendlowTeamData>?> AskLater(CancellationToken token)
    {
        await Game.Seconds(ServiceCalls.AskAgain, token);
        return await Ask();
    }

    /// <summary>
    /// False sorts before true and OrderBy is stable, so each of the two groups keeps the order in
    /// which the service sent it.
    /// </summary>
    static async Task<List<WendlowTeamData>?> Ask() => await ServiceCalls.Ask(() => Teams.GetTeams()) is { } teams
        ? [.. teams.OrderBy(TurnsHerAway)]
        : null;

    /// <summary>
    /// With 50 points a team that asks for 60 turns her away, and one that asks for 50 does not.
    /// </summary>
    static bool TurnsHerAway(WendlowTeamData team) => EconomyManager.Instance.ProgressionCurrencyAmount < team.MinLevel
        || team.Id is { } id && WendlowUserDataManager.IsTeamOnCooldown(id);
}
