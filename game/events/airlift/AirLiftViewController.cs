namespace Wendlow;

/// The flight while it lasts.
public sealed class AirLiftViewController : ExplainedEventViewController<AirLiftView, GameEventAirLift>
{
    protected override GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple) =>
        (featureContentTuple.FeatureContent as ISoloEventContent)?.GetGameEvent(featureContentTuple.Feature);

    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.AddDevButton("Add Score 100", async () =>
        {
            await GameEvent!.IncreaseScore(100);
            await FetchPlayers(showLoading: true);
        });
        return base.AddActions(actions);
    }

    protected override async Task FetchPlayers(bool showLoading)
    {
        if (GameEvent == null)
            return;
        var score = await GameEvent.GetLocalPlayerScore();
        View.Init(AirLiftTiers.Read(), score);
        Loaded = true;
    }
}
