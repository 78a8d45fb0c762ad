namespace Wendlow;

/// A reward under the tiles of the digging game. Part of the player's document, so the names are stored.
public sealed class HiddenItem
{
    /// The lower left of its cells.
    public int X { get; set; }
    public int Y { get; set; }

    /// In cells.
    public int Width { get; set; }
    public int Height { get; set; }

    /// The name of its type.
    public string Item { get; set; } = "";

    public bool Found { get; set; }
}
