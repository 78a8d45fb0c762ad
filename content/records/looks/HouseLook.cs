namespace Wendlow.Content;

/// From what the houses of a skyline are put together.
public sealed class HouseLook(JsonEntry entry)
{
    public IReadOnlyList<string> Styles { get; } = entry.Texts("styles", 1);
    public IReadOnlyList<string> Walls { get; } = entry.Colors("walls", 1);
    public IReadOnlyList<string> Roofs { get; } = entry.Colors("roofs", 1);
    public string Glass { get; } = entry.Color("glass");
    public IReadOnlyList<string> Trim { get; } = entry.Colors("trim", 1);
}
