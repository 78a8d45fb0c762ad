namespace Wendlow;

/// How many seasons of the league she has played.
public sealed class TrailmoorLeagueSeasonsStats() : RecordStats("TrailmoorLeague/SeasonsPlayed", user => user?.TrailmoorLeagueSeasons);
