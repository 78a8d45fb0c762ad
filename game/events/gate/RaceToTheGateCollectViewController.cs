/*
 * Fetches the final standings, works out the player's prize from her own row and pays it on
 * hiding. InitView empties the kept prize, FetchPlayers fills it after an answer, and Hide hands
 * it to PayResult.
 */
namespace Wendlow;

/// How the race to the gate has ended. It pays whichever way the player leaves.
public sealed class RaceToTheGateCollectViewController
    : GameEventPopupBaseViewController<RaceToTheGateCollectView, GameEventRaceToTheGate, WendlowEventUserData>
{
    const string Reason = "Race To The Gate Rewards";

    public string RewardsKey { get; set; } = GameEventRaceToTheGate.PlacementRewardsKey;

    public override void InitView(RaceToTheGateCollectView view)
    {
        // Clears what an earlier race may have left, because Hide pays from it.
        view.ShowRewards(null);
        base.InitView(view);
    }

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(RewardsKey));

    /// <summary>
    /// The arguments are evaluated from left to right, so the prize is read before base.Hide
    /// starts.
    /// </summary>
    protected override Task Hide(CancellationToken token) => PayResult(View.CachedRewards, Reason, base.Hide(token), token);

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        if (!await base.FetchPlayers(showLoading))
            return false;
        // The standings get the prizes first, because the next line asks her row for its own.
        SetTopPlayerRewards();
        // Without a row of her own the result is an empty list and not null, so the race counts as
        // decided.
        View.ShowRewards(OwnRow()?.RewardItems() ?? []);
        return true;
    }

    StandingsRow? OwnRow()
    {
        foreach (var row in View.PlayerItemViewPool.GetItemViews().OfType<StandingsRow>())
        {
            Log.Info($"{row.Player?.PlayerId}  {OlvixApi.PlayerID}");
            if (row.Player?.PlayerId != OlvixApi.PlayerID)
                continue;
            Log.Info("FOUND PLAYER: " + OlvixApi.PlayerID);
            return row;
        }
        return null;
    }
}
