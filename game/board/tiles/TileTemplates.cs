namespace Wendlow;

/// Knows the view for each kind of thing that has a place on the board.
sealed class TileTemplates(TileBodies bodies) : PrefabSource
{
    readonly Dictionary<string, Func<Node>> _made = [];

    public override Func<Node>? GetPrefab(ITypedObject item)
    {
        var type = item.TypeName;
        if (_made.TryGetValue(type, out var known))
            return known;
        return _made[type] = Enum.TryParse<BoardGameTileType>(type, out var kind) ? () => Tile(kind)
            : type == TileData.Player ? () => new BoardGamePlayer()
            : () => new JobBoardGameTileView();
    }

    BoardGameTileView Tile(BoardGameTileType kind)
    {
        var view = new BoardGameTileView(bodies[kind.ToString()], bodies.Texture);
        var top = new Vector3(0, BoardPlan.Top * BoardGameTileView.TileWidth, 0);
        if (kind == BoardGameTileType.Local)
            view.BrickTransform.Add(new TokenStack(() => new(CardBacks.Token.Value[0])) { Position = top, Scale = new(0.32f) });
        if (kind == BoardGameTileType.Newspaper)
            view.BrickTransform.Add(new CardStack(CardBacks.Job.Value) { Position = top, Scale = new(0.36f), Active = false });
        return view;
    }
}
