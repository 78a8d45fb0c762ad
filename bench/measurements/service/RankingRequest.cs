/*
 * Asks for 20 players at a time, highest score first, with equal scores ordered by the earlier
 * timestamp.
 */
namespace Bench.Measurements;

/// Somebody scrolls through the ranking.
sealed class RankingRequest : PlayerMeasurement
{
    public override string Name => "request: a page of the ranking";

    /// <summary>
    /// Number 7 skips 140 players; after 99, which skips 1980, the pages start over.
    /// </summary>
    protected override (string, string, string) Call(int number) => ("aggregate", $$"""
        {"Type":"player","Match":{"useDevMode":false},"Sort":{"PlayerScore":-1,"PlayerScoreTimestamp":1},"Skip":{{number % 100 * 20}},"Limit":20,
         "Projection":["Username","PlayerScore","UserProfileData.ProfileAvatarIndex"]}
        """, "");
}
