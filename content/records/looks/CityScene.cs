namespace Wendlow.Content;

/// A small view from which the postcards of a city and its landmarks are composed: sky, ground and up to three things on it.
public sealed class CityScene(JsonEntry entry)
{
    public string Sky { get; } = entry.Color("sky");
    public string Ground { get; } = entry.Color("ground");

    /// Where a river or the sea lies before the city.
    public string? Water { get; } = entry.Has("water") ? entry.Color("water") : null;
    public IReadOnlyList<string> Icons { get; } = entry.Pictures("icons", 1, 3);
}
