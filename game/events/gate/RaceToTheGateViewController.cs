/*
 * Adds the prizes for the first places to the standings after each fetch.
 */
namespace Wendlow;

/// The race to the gate while it runs.
public sealed class RaceToTheGateViewController : ExplainedEventViewController<RaceToTheGateView, GameEventRaceToTheGate>
{
    public string RewardsKey { get; set; } = GameEventRaceToTheGate.PlacementRewardsKey;

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(RewardsKey));

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var answered = await base.FetchPlayers(showLoading);
        // Runs even when the fetch reports false, so the prizes are set without an answer too; the
        // caller still gets the unchanged result.
        SetTopPlayerRewards();
        return answered;
    }
}
