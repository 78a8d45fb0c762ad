/*
 * Sets up the content of the league, its two screens and the rules, and links them. Content and
 * screens point at each other: the content asks for the screens, and their setup asks for the
 * content.
 */
namespace Wendlow;

partial class Assets
{
    public LeagueAssets League => field ??= new(_catalogue, this);
}

/// The league, its ranks, its screens and its button.
public sealed class LeagueAssets(Catalogue assets, Assets all)
{
    const string EventPicture = "trophy";

    public GameEventTrailmoorLeague LeagueEventContent => assets.Get<GameEventTrailmoorLeague>(it =>
    {
        all.Events.SetUp(it, nameof(LeagueEventContent), all.Items.LeagueUnlock, HUDSide.Left, EventPicture);
        it.SegmentationProvider = new TrailmoorLeagueSegmentationProvider();
        it.RankDefinitions = LeagueRanks.All();
        // By rank; the last number also serves all ranks above it.
        it.PromotionsPerDivision = [5, 5, 5, 5, 5, 5, 5, 5, 5, 0];
        // The lowest rank has nowhere to fall, hence the 0. Level 7 is clamped to index 1 and
        // gives 5.
        it.RelegationsPerDivision = [0, 5];
        it.EventViewController = LeagueScreen;
        it.CollectViewController = LeagueResultScreen;
    });

    public TrailmoorLeagueViewController LeagueScreen => assets.Get<TrailmoorLeagueViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TrailmoorLeagueView(all.Items.RowVisuals));
        // Reached while LeagueEventContent may still be in its own setup. It relies on
        // `assets.Get` handing out the object already begun; a new one each time would never come
        // to an end.
        it.League = LeagueEventContent;
        it.HowToPlayViewController = LeagueHowToPlay;
    });

    public TrailmoorLeagueCollectViewController LeagueResultScreen => assets.Get<TrailmoorLeagueCollectViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TrailmoorLeagueCollectView(all.Items.RowVisuals));
        it.League = LeagueEventContent;
    });

    public HowToPlayViewController LeagueHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => EventAssets.Rules(
        "TrailmoorLeague/Division",
        (Icons.Knowledge, "League/HowToScore"),
        (Icons.Gift, "League/HowToWin"),
        (Picture.Shipped(EventPicture), "League/HowToRise")), destroyAfterUse: true));
}
