namespace Wendlow.Content;

/// The colours of the world map, and what stands on it for the pleasure of it.
public sealed class WorldLook(Row row)
{
    /// From the open sea to the shore.
    public IReadOnlyList<string> Sea { get; } = row.Colors("sea", 3, 3);
    public string Cloth { get; } = row.Color("cloth");
    public string Shore { get; } = row.Color("shore");

    /// Neighbouring countries differ.
    public IReadOnlyList<string> Lands { get; } = row.Colors("lands", 5, 5);
    public IReadOnlyList<WorldThing> Things { get; } = row.Many("things", it => new WorldThing(it), 1);
}
