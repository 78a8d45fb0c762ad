namespace Wendlow;

/// Her jumps at all far places together.
public sealed class SDTotalJumpsStats() : RecordStats("ProfileStats/SDTotalJumps", user => user?.SDTotalJump);
