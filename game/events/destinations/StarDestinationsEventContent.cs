namespace Wendlow;

/// Carries the button that leads to the far places. It has no event, since each place has its own.
public sealed class StarDestinationsEventContent : BaseGameEvent;
