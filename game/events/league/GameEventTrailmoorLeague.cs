namespace Wendlow;

/// A season among players of her own rank. At its end the first places move up a rank, and the last ones down.
public sealed class GameEventTrailmoorLeague : PVPGameEventContent
{
    const int UsualGroupSize = 30, UsualPlaces = 5;

    /// Stays empty: what a season pays stands in the remote values, by rank and place.
    public List<RemoteJsonItemBundle> Rewards { get; set; } = [];

    /// The lowest first.
    public IReadOnlyList<TrailmoorLeagueRankDefinition> RankDefinitions { get; set; } = [];

    // By rank; the last entry serves all that are higher.
    public int[]? PromotionsPerDivision { get; set; }
    public int[]? RelegationsPerDivision { get; set; }

    public int Promotions => OfHerDivision(PromotionsPerDivision);

    public int Relegations => OfHerDivision(RelegationsPerDivision);

    public override int GroupSize => FirebaseManager.GetRemoteConfigIntValue("trailmoor_league_group_size") is > 0 and var size ? size : UsualGroupSize;

    public override string ClaimDataPrefsKey => "TrailmoorLeagueEventToClaim";

    /// What she wins depends on her place.
    public override List<BundleItem>? GetEventRewards() => null;

    /// Up, down or neither: 1, -1 or 0. The best has place 1. In a group so small that a place lies in both zones, it moves up.
    public int RankChange(int place, int playerCount) =>
        place < 1 || playerCount < 1 ? 0
        : place <= Promotions ? 1
        : place > playerCount - Relegations ? -1
        : 0;

    static int OfHerDivision(int[]? places) => places switch
    {
        null => UsualPlaces,
        [] => 0,
        _ => places[Math.Clamp(WendlowUserDataManager.TrailmoorLeagueLevel, 0, places.Length - 1)],
    };
}
