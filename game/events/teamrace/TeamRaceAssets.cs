/*
 * Wires the team race together through the catalogue. The content is given the controller of the
 * running popup and that of the result popup, and each controller gets a loader that makes its
 * view from a template with the shared row visuals.
 */
namespace Wendlow;

partial class Assets
{
    public TeamRaceAssets TeamRace => field ??= new(_catalogue, this);
}

/// The team race and its screens.
public sealed class TeamRaceAssets(Catalogue assets, Assets all)
{
    public TeamRaceEventContent TeamRaceEventContent => assets.Get<TeamRaceEventContent>(it =>
    {
        all.Events.SetUp(it, nameof(TeamRaceEventContent), all.Items.TeamEventsUnlock, HUDSide.Right, "woman-biking-light");
        it.EventViewController = TeamRaceScreen;
        // The running popup's test button expects a TeamRaceCollectViewController here and does
        // nothing with another type.
        it.CollectViewController = TeamRaceResultScreen;
    });

    public TeamRaceEventViewController TeamRaceScreen => assets.Get<TeamRaceEventViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TeamRaceEventView(all.Items.RowVisuals));
        it.TeamMembersPopupViewController = all.Teams.TeamMembersPopup;
    });

    public TeamRaceCollectViewController TeamRaceResultScreen => assets.Get<TeamRaceCollectViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TeamRaceCollectView(all.Items.RowVisuals));
        it.Home = all.Home.HomeScreen;
    });
}
