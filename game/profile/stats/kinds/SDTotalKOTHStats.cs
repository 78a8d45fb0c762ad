namespace Wendlow;

/// How often her team has been the best at a far place.
public sealed class SDTotalKOTHStats() : RecordStats("ProfileStats/SDTotalKOTH", user => user?.SDTotalKOTH);
