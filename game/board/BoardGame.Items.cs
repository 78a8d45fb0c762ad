namespace Wendlow;

/// What lies on the board: job cards on the newspapers, tokens beside the locals, things thrown onto the tiles, and the die.
partial class BoardGame
{
    static readonly HashSet<string> AllowedLandingTiles = [nameof(BoardGameTileType.Empty), nameof(BoardGameTileType.Question)];

    IEnumerable<CardStack> JobCards => MainTiles(BoardGameTileType.Newspaper).Select(tile => tile.Find<CardStack>()!);

    /// The newspapers carry a pile of cards with the picture of the job on offer; without a job they carry none.
    public void InitJobTiles(Picture? job)
    {
        foreach (var cards in JobCards)
        {
            cards.Active = job != null;
            if (job != null)
                cards.Init(job);
        }
    }

    public void UpdateJobCardStacksVisible()
    {
        foreach (var cards in JobCards)
            cards.Active = IsBrickUnlocked(BoardGameTileType.Newspaper);
    }

    public TokenStack? TokensOfLocal(int localIndex) => TileView(TileOfLocalIndex(localIndex))?.Find<TokenStack>();

    /// Throws one thing for each unit onto the tiles, where it waits for the piece. Ends when all are on their way.
    public Task SpawnItemOnBoard(IEconomyItem item)
    {
        // Only the developer menu throws things, so in a player's log this would be an error.
        Log.Error($"SpawnItemOnBoard {item.TypeName} {item.Amount}");
        var places = _boardData.Tiles.Where(tile => AllowedLandingTiles.Contains(tile.TileType)).ToArray();
        if (places.Length == 0 || item.Amount < 1)
            return Task.CompletedTask;
        var standsFor = (item as TileDropItem)?.ConnectedItem;
        for (var i = 0; i < item.Amount; i++)
            Spawn(new() { TileType = item.TypeName, Data = standsFor, PosIndex = Game.Chance.Pick(places).PosIndex, Id = _boardData.NewId() });
        BoardCamera.Instance?.Cinematic(Vector3.Zero, 0.2f, 2, 6).Forget();
        return Task.CompletedTask;
    }

    void Spawn(TileData thing)
    {
        if (TilePool.GetNewItemView(thing) is not { } view)
            return;

        // What was thrown stays behind with the city when the piece travels to a far place.
        view.MoveTo(_regularContainer);
        view.Init(_economy!);
        view.StopMoves(finish: true);
        var scale = view.Scale;
        view.Scale = Vector3.Zero;
        view.WorldPosition = WorldPosition;
        view.ScaleTo(scale, 0.5f, Ease.OutBack);
        view.JumpTo(SurfaceOf(thing.PosIndex), 0.5f, 3, 1, Ease.InOutSine, 0.5f);
        view.TurnBy(new(0, 360, 0), 1, Ease.OutBack, 0.5f);
    }

    /// On the lawn near the piece, where nothing stands between it and the player.
    Vector3 PlaceForDie(Vector3 piece)
    {
        var far = _specialDestinationContainer.Active;
        var forward = Flat(BoardCamera.Instance?.MainCamera.Forward ?? Vector3.UnitZ);
        var here = Flat(piece);
        List<Obstacle> standing =
        [
            .. BoardSeating.Of(far, _seatedWide).Cards.Select(card => Obstacle.Card(new(card.X, card.Z), card.Height)),
            Obstacle.Landmark(MiddleStand.Height),
            Obstacle.Piece(here),
            .. Dice1.AvoidTransforms.Append(StarDestinationCards).Where(thing => thing.Shown).Select(thing => Obstacle.Of(thing, Flat(thing.WorldPosition))),
        ];
        var inward = here == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(-here);
        var place = RestingPlace.Near(here + inward * RestingPlace.FromPiece, Vector2.Normalize(forward), standing, oval: far);
        return OnBoard(place.X, place.Y, BoardPlan.Lawn);

        static Vector2 Flat(Vector3 place) => new Vector2(place.X, place.Z) / BoardGameTileView.TileWidth;
    }
}
