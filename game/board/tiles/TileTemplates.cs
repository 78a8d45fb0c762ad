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
        if (!Enum.TryParse<BoardGameTileType>(type, out var kind))
            return type == TileData.Player ? _made[type] = () => new BoardGamePlayer() : null;
        return _made[type] = () =>
        {
            var view = new BoardGameTileView(bodies[type], bodies.Print);
            if (kind == BoardGameTileType.Local)
                view.Add(new TokenStack(() => new(CardBacks.Token.Value[0]) { Scale = new(0.5f) }) { Position = new(0, BoardPlan.Top * BoardGameTileView.TileWidth, 0) });
            return view;
        };
    }
}
