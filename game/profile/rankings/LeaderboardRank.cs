namespace Wendlow;

/// The looks of a row in a ranking.
public enum LeaderboardRank
{
    OtherRanks,
    RankOne,
    RankTwo,
    RankThree,
}
