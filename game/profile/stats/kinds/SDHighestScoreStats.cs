namespace Wendlow;

/// Her best visit to a far place.
public sealed class SDHighestScoreStats() : RecordStats("ProfileStats/SDHighestScore", user => user?.SDHighestScore);
