namespace Wendlow;

/// Her team's best score at a far place.
public sealed class SDHighestScoreStats() : RecordStats("ProfileStats/SDHighestScore", user => user?.SDHighestScore);
