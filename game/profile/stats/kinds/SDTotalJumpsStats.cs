namespace Wendlow;

/// Her jumps from tile to tile, at all far places together.
public sealed class SDTotalJumpsStats() : RecordStats("ProfileStats/SDTotalJumps", user => user?.SDTotalJump);
