namespace Wendlow;

/// All teams at a far place.
public sealed class StarDestinationToplistScrollerViewPool() : ScrollerViewPool<StarDestinationToplistCellView, WendlowEventTeamUserData>(() => new());
