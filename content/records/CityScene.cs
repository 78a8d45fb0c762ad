namespace Wendlow.Content;

/// A small view from which all pictures of a city are composed: sky, ground and up to three things on it.
public sealed class CityScene(Row row)
{
    public string Sky { get; } = row.Color("sky");
    public string Ground { get; } = row.Color("ground");

    /// Where a river or the sea lies before the city.
    public string? Water { get; } = row.Has("water") ? row.Color("water") : null;
    public IReadOnlyList<string> Icons { get; } = row.Pictures("icons", 1, 3);
}
