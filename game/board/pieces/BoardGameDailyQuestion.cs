namespace Wendlow;

/// A calendar sheet of card that wanders over the board: where it stands, today's question waits.
public sealed class BoardGameDailyQuestion : Node3D
{
    readonly ItemOnStand _sheet = new(0.7f);

    public BoardGameDailyQuestion()
    {
        _sheet.Init(Picture.Shipped("spiral-calendar"));
        Add(_sheet);
        Active = false;
    }

    /// Where it stands; null as long as it has not come to this board.
    public TileData? CurrentTileData { get; set; }
}
