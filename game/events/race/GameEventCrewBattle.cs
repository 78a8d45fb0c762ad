namespace Wendlow;

/// The race at the weekend, with a goal and rewards of its own.
public sealed class GameEventCrewBattle : RaceGameEvent;
