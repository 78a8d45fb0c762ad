/*
 * Turns a type name into a factory, kept per name, that builds a new view at each call: a tile,
 * with a pile of cards where its kind has one, the player, or a thrown token.
 */
namespace Wendlow;

/// Knows the view for each kind of thing that has a place on the board.
sealed class TileTemplates(TileBodies bodies, ItemVisualsHandle visuals) : PrefabSource
{
    readonly Dictionary<string, Func<Node>> _made = [];

    public override Func<Node>? GetPrefab(ITypedObject item)
    {
        var type = item.TypeName;
        if (_made.TryGetValue(type, out var known))
            return known;
        // JobToken is a tile kind too, but it is left to the last branch because its view needs
        // the visuals. Names that are neither a kind nor the player end there as well.
        return _made[type] = Enum.TryParse<BoardGameTileType>(type, out var kind) && kind != BoardGameTileType.JobToken ? () => Tile(kind)
            : type == TileData.Player ? () => new BoardGamePlayer()
            : () => new JobBoardGameTileView(bodies, visuals);
    }

    BoardGameTileView Tile(BoardGameTileType kind)
    {
        var view = kind switch
        {
            BoardGameTileType.Question => new QuestionTileView(bodies),
            BoardGameTileType.LandmarkCheckpoint => new BoardGameCheckpointTileView(bodies),
            BoardGameTileType.LandmarkQuestion or BoardGameTileType.LandmarkFinalQuestion => new BoardGameLandmarkQuestionTileView(bodies, kind),
            _ => new BoardGameTileView(bodies, kind),
        };
        var top = new Vector3(0, (BoardPlan.Top + 0.008f) * BoardGameTileView.TileWidth, 0);
        // The card back is looked up only when the pile makes a card, not when the tile is built.
        if (kind == BoardGameTileType.Local)
            view.BrickTransform.Add(new TokenStack(() => new(CardBacks.Token.Value[0])) { Position = top, Scale = new(0.32f) });
        if (kind == BoardGameTileType.Newspaper)
            view.BrickTransform.Add(new CardStack(CardBacks.Job.Value, JobItemView.Steps) { Position = top, Scale = new(0.36f, 0.14f, 0.36f), Active = false });
        return view;
    }
}
