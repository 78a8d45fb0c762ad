namespace Wendlow;

/// Lays out the tiles of one section.
public sealed class BoardGenerator(bool loop) : Node3D
{
    const float PositionScale = BoardGameTileView.TileWidth;

    /// One view for each record. A tile's forward side is the right of the way, where the middle of the board lies.
    public void AddTiles(IdentifiableMultiTypeItemViewPool<BaseTileView, TileData> pool, BoardLayout layout, IReadOnlyList<TileData> tiles)
    {
        for (var i = 0; i < tiles.Count; i++)
        {
            if (pool.GetNewItemView(tiles[i]) is not { } view)
                continue;
            Add(view);
            view.Position = Place(i);
            var way = Place(loop ? (i + 1) % tiles.Count : Math.Min(i + 1, tiles.Count - 1)) - Place(loop ? i : Math.Min(i, tiles.Count - 2));
            view.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) + 90, 0);
            (view as BoardGameTileView)?.KeepUpright();
        }

        Vector3 Place(int i) => new Vector3(layout.TileSequence[i].X, 0, layout.TileSequence[i].Y) * PositionScale;
    }
}
