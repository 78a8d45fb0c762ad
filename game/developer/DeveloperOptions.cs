namespace Wendlow;

/// What the program that runs the game grants a developer. `MoveClock` puts the world's clock so far ahead of the real one; null when the world is elsewhere.
public sealed record DeveloperOptions(bool ShowMenu = false, Action<TimeSpan>? MoveClock = null);
