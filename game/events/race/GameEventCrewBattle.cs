namespace Wendlow;

/// The race at the weekend, with a goal of its own.
public sealed class GameEventCrewBattle : RaceGameEvent;
