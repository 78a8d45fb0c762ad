namespace Wendlow;

/// The list of teams, and the menu of its rows.
public sealed class TeamLeaderboardView : View
{
    public TeamLeaderboardView() => Children = [TeamScrollerViewPool, ContextMenu];

    public TrailmoorTeamScrollerViewPool TeamScrollerViewPool { get; } = new();
    public ContextMenu ContextMenu { get; } = new();
}
