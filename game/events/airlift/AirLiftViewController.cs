/*
 * Reads the flight's tiers and her own score anew at each fetch and hands both to the view; a
 * developer button adds 100 points.
 */
namespace Wendlow;

/// The flight while it lasts.
public sealed class AirLiftViewController : ExplainedEventViewController<AirLiftView, GameEventAirLift>
{
    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.AddDevButton("Add Score 100", () => AddTestScore(100));
        return base.AddActions(actions);
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        // Without an event there is no score to ask for, and the view is left untouched.
        if (GameEvent == null)
            return false;
        var score = await GameEvent.GetLocalPlayerScore();
        View.Init(AirLiftTiers.Read(), score);
        return true;
    }
}
