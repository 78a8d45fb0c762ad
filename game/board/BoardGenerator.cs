namespace Wendlow;

/// Lays out the tiles of one section: along a curved way, or else on the cells of its layout.
public sealed class BoardGenerator : Node3D
{
    public BoardLayout? BoardLayout { get; set; }

    /// From one cell to the next.
    public float PositionScale { get; init; } = BoardGameTileView.TileWidth;

    /// In the generator's own space.
    public Spline? Spline { get; init; }

    /// How far a tile may lie beside its place, and by how many degrees askew.
    public float OffsetAmplitude { get; init; }
    public float RotationAmplitude { get; init; }

    /// One view for each record. A tile faces to the right of the way, towards the middle of the board.
    public void AddTiles(IdentifiableMultiTypeItemViewPool<BaseTileView, TileData> pool, IReadOnlyList<TileData> tiles)
    {
        for (var i = 0; i < tiles.Count; i++)
        {
            var (place, way) = PlaceOf(i, tiles.Count);
            if (pool.GetNewItemView(tiles[i]) is not { } view)
                continue;
            Add(view);
            view.Position = place + new Vector3(Game.Chance.Spread(OffsetAmplitude), 0, Game.Chance.Spread(OffsetAmplitude));
            view.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) + Game.Chance.Spread(RotationAmplitude) + 90, 0);
            (view as BoardGameTileView)?.KeepUpright();
        }
    }

    (Vector3 Place, Vector3 Way) PlaceOf(int index, int count)
    {
        if (Spline is { } spline)
        {
            var t = (float)index / Math.Max(1, spline.Closed ? count : count - 1);
            return (spline.Place(t), spline.Direction(t));
        }
        if (BoardLayout?.TileSequence is not { } cells)
            return default;
        return (Point(cells[index]), Point(cells[(index + 1) % count]) - Point(cells[index]));
    }

    Vector3 Point(Vector2 cell) => new Vector3(-cell.X, 0, cell.Y) * PositionScale;
}
