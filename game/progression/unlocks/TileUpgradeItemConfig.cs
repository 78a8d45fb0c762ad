namespace Wendlow;

/// A kind of tile that opens on the board at a level.
public sealed class TileUpgradeItemConfig : UpgradeItemConfig;
