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

    /// There is nothing left to join.
    protected override void UpdatePopupState() => View.SetPopupView(EventPopupType.LeaderboardPopup, animated: true);

    protected override Task Hide(CancellationToken token) => PayResult(View.CachedRewards, Reason, base.Hide(token), token);

    /// She gets the amounts that the markers have shown her.
    protected override async Task FetchPlayers(bool showLoading)
    {
        if (GameEvent == null)
            return;
        var score = await GameEvent.GetLocalPlayerScore();
        View.ShowResult(score, AirLiftTiers.Read().ReachedBy(score).MergedByType());
        Loaded = true;
        HasAnswer = true;
    }
}
