namespace Wendlow.Content;

/// The colours of the world map, and what stands on it for the pleasure of it.
public sealed class WorldLook(JsonEntry entry)
{
    /// From the open sea to the shore.
    public IReadOnlyList<string> Sea { get; } = entry.Colors("sea", 3, 3);
    public string Cloth { get; } = entry.Color("cloth");
    public string Shore { get; } = entry.Color("shore");

    /// Neighbouring countries differ.
    public IReadOnlyList<string> Lands { get; } = entry.Colors("lands", 5, 5);
    public IReadOnlyList<WorldThing> Things { get; } = entry.Many("things", it => new WorldThing(it), 1);
}
