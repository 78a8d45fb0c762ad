namespace Wendlow;

/// Her best season in the league.
public sealed class TrailmoorLeagueBestScoreStats() : RecordStats("TrailmoorLeague/BestScore", user => user?.TrailmoorLeagueBestScore);
