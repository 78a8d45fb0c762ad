namespace Wendlow;

partial class Assets
{
    public BalloonAssets Balloon => field ??= new(_catalogue, this);
}

/// A balloon flight for a team. It is switched off, and has no schedule; the one that players know is `GameEventAirLift`.
public sealed class BalloonAssets(Catalogue assets, Assets all)
{
    const int TestMetres = 100;

    public HotAirBalloonEventContent HotAirBalloonEventContent => assets.Get<HotAirBalloonEventContent>(it =>
    {
        it.TypeName = nameof(HotAirBalloonEventContent);
        it.DevMenuCategory = "Events";
        it.UnlockRequirementItemConfig = all.Items.TeamEventsUnlock;
        it.EventViewController = all.TeamRace.TeamRaceScreen;
        it.CollectViewController = all.TeamRace.TeamRaceResultScreen;
    });

    /// Ends a flight of this hour and shows its result. Without a team it shows the way to one.
    public DevDoor HotAirBalloonDoor => assets.Get<DevDoor>(it => it.To("Hot-air balloon", async stack =>
    {
        var balloon = HotAirBalloonEventContent;
        var start = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
        var flight = balloon.GetGameEvent(start)!;
        if (!WendlowManager.TeamsManager.InTeam)
        {
            all.TeamRace.TeamRaceScreen.Init(balloon, flight);
            await stack.Push(all.TeamRace.TeamRaceScreen);
            return;
        }
        await flight.Join();
        await flight.IncreaseScore(TestMetres);
        await balloon.FetchEventAndCheckIfClaimViable(flight, start);
        balloon.InitCollect();
        await stack.Push(balloon.GetCollectViewController());
    }));
}
