namespace Wendlow;

/// How the flight has ended. It pays whichever way the player leaves.
public sealed class AirLiftCollectViewController : GameEventPopupBaseViewController<AirLiftCollectView, GameEventAirLift, WendlowEventUserData>
{
    const string Reason = "Air Lift Rewards";

    public override void InitView(AirLiftCollectView view)
    {
        view.ShowResult(0, null);
        base.InitView(view);
    }

    protected override Task Hide(CancellationToken token) => PayResult(View.CachedRewards, Reason, base.Hide(token), token);

    /// She gets the amounts that the markers have shown her.
    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        if (GameEvent == null)
            return false;
        var score = await GameEvent.GetLocalPlayerScore();
        View.ShowResult(score, AirLiftTiers.Read().ReachedBy(score).MergedByType());
        return true;
    }
}
