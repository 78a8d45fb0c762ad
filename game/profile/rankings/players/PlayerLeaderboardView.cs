namespace Wendlow;

/// The list of players, and the menu of its rows.
public sealed class PlayerLeaderboardView : View
{
    public PlayerLeaderboardView() => Children = [PlayerScrollerViewPool, ContextMenu];

    public TrailmoorPlayerScrollerViewPool PlayerScrollerViewPool { get; } = new();
    public ContextMenu ContextMenu { get; } = new();
}
