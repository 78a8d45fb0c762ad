namespace Wendlow;

/// What lies on the tiles: job cards on the newspapers, tokens beside the locals, things thrown onto the board.
partial class BoardGame
{
    static readonly HashSet<BoardGameTileType> AllowedLandingTiles = [BoardGameTileType.Empty, BoardGameTileType.Question];

    IEnumerable<CardStack> JobCards => Tiles(_boardData.MainSection)
        .Where(tile => tile.TileType == BoardGameTileType.Newspaper).Select(tile => tile.Find<CardStack>()!);

    /// The newspapers carry a pile of cards with the picture of the job on offer; without a job they carry none.
    public void InitJobTiles(Picture? job)
    {
        foreach (var cards in JobCards)
        {
            cards.Active = job != null;
            if (job != null)
                cards.Init(CardBacks.Back(job, CardBacks.JobColor));
        }
    }

    public void UpdateJobCardStacksVisible()
    {
        foreach (var cards in JobCards)
            cards.Active = IsBrickUnlocked(BoardGameTileType.Newspaper);
    }

    /// How many tokens lie beside each of the locals.
    public void InitTokens(IReadOnlyList<int> amounts)
    {
        for (var i = 0; i < amounts.Count; i++)
            TokensOfLocal(i)?.SetToAmount(amounts[i]);
    }

    public TokenStack? TokensOfLocal(int localIndex) => TileView(TileOfLocalIndex(localIndex))?.Find<TokenStack>();

    /// Throws one thing for each unit onto the tiles, where it waits for the piece.
    public void SpawnItemOnBoard(IEconomyItem item, Picture icon, string? connectedItem = null)
    {
        var places = _boardData.Tiles.Where(tile => tile.Kind is { } kind && AllowedLandingTiles.Contains(kind)).ToArray();
        for (var i = 0; i < item.Amount; i++)
        {
            var tile = Game.Chance.Pick(places);
            var thing = new TileData { TileType = item.TypeName, PosIndex = tile.PosIndex, Id = _boardData.NewId(), Data = connectedItem };
            if (TilePool.GetNewItemView(thing) is not JobBoardGameTileView view)
                continue;
            view.Init(icon);
            view.WorldPosition = WorldPosition;
            view.Scale = Vector3.Zero;
            view.ScaleTo(1, 0.5f, Ease.OutBack);
            view.JumpTo(SurfaceOf(tile.PosIndex), 0.5f, 3, 1, Ease.InOutSine, 0.5f);
            view.TurnBy(new(0, 360, 0), 1, Ease.OutBack, 0.5f);
        }
        if (item.Amount > 0)
            BoardCamera.Instance?.Cinematic(Vector3.Zero, 0.2f, 2, BoardCamera.OrthoSizeMinMax.Y).Forget();
    }
}
