namespace Wendlow;

/// The race in the middle of the week.
public sealed class GameEventTrailmoorRace : RaceGameEvent;
