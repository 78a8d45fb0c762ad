namespace Wendlow.Content;

/// From what the houses of a skyline are put together.
public sealed class HouseLook(Row row)
{
    public IReadOnlyList<string> Styles { get; } = row.Texts("styles", 1);
    public IReadOnlyList<string> Walls { get; } = row.Colors("walls", 1);
    public IReadOnlyList<string> Roofs { get; } = row.Colors("roofs", 1);
    public string Glass { get; } = row.Color("glass");
    public IReadOnlyList<string> Trim { get; } = row.Colors("trim", 1);
}
