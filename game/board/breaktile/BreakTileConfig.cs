namespace Wendlow;

/// A digging game as it stands. It is a page of the player's document.
public sealed class BreakTileConfig
{
    [JsonProperty("_hiddenItems")] public List<HiddenItem> HiddenItems { get; set; } = [];

    /// By row, then by column.
    [JsonProperty("_tileBrokenState")] public bool[,] TileBrokenState { get; set; } = new bool[0, 0];
}
