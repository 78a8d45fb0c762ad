namespace Wendlow;

/// A thing that lies on a tile for whoever comes by: a round token with the picture of what it is worth.
public sealed class JobBoardGameTileView : BaseTileView
{
    readonly ProfileMeshGenerator _token = new()
    {
        GeneratedRect = new(0.5f, 0.5f),
        CornerRadius = 0.25f,
        EdgeHeight = 0.06f,
        Scale = new(BoardGameTileView.TileWidth),
    };

    public JobBoardGameTileView() => Add(_token);

    public void Init(Picture icon)
    {
        _token.Generate(icon);
        Angles = new(0, Game.Chance.Int(-10, 10), 0);
    }
}
