namespace Wendlow;

/// A thing that the developer menu has thrown onto a tile: a token with the picture of what it stands for. Jobs of the game begin at newspapers.
public sealed class JobBoardGameTileView : BoardGameTileView
{
    readonly ItemVisualsHandle _itemVisualsHandle;
    readonly ProfileMeshGenerator _print = new()
    {
        GeneratedRect = new(0.84f, 0.84f),
        CornerRadius = 0.16f,
        Casts = false,
        Scale = new(TileWidth),
        Position = new(0, BoardPlan.Top * TileWidth, 0),
    };

    internal JobBoardGameTileView(TileBodies bodies, ItemVisualsHandle itemVisualsHandle) : base(bodies, BoardGameTileType.JobToken)
    {
        _itemVisualsHandle = itemVisualsHandle;
        BrickTransform.Add(_print);
        Scale = new(0.55f);
    }

    public Picture? Icon => _print.Active ? _print.SourceSprite : null;

    public override void Init(Economy economy)
    {
        base.Init(economy);
        var icon = GetItem()?.Data is { Length: > 0 } type ? _itemVisualsHandle.GetVisualConfig(economy.GetFactory(type))?.Icon : null;
        _print.Active = icon != null;
        if (icon == null)
            return;
        _print.Generate(icon);
        Angles = new(0, Game.Chance.Int(-10, 10), 0);
    }
}
