namespace Wendlow.Content;

/// From what the houses of a skyline are put together.
public sealed class HouseLook(JsonEntry entry)
{
    /// By the names in the game's `Houses`. A wrong one is not noticed here, but when the skyline is drawn.
    public IReadOnlyList<string> Styles { get; } = entry.Texts("styles", 1);
    public IReadOnlyList<string> Walls { get; } = entry.Colors("walls", 1);
    public IReadOnlyList<string> Roofs { get; } = entry.Colors("roofs", 1);
    public string Glass { get; } = entry.Color("glass");
    public IReadOnlyList<string> Trim { get; } = entry.Colors("trim", 1);
}
