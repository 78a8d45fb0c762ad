namespace Wendlow;

partial class Assets
{
    public BalloonAssets Balloon => field ??= new(_all, this);
}

/// The flight for a team. It is switched off, and has no schedule.
public sealed class BalloonAssets(Catalogue assets, Assets all)
{
    public HotAirBalloonEventContent HotAirBalloonEventContent => assets.Get<HotAirBalloonEventContent>(it =>
    {
        it.TypeName = nameof(HotAirBalloonEventContent);
        it.DevMenuCategory = "Events";
        it.UnlockRequirementItemConfig = all.Items.TeamEventsUnlock;
        it.EventViewController = all.TeamRace.TeamRaceScreen;
        it.CollectViewController = all.TeamRace.TeamRaceResultScreen;
    });
}
