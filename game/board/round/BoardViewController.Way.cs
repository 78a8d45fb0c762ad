namespace Wendlow;

partial class BoardViewController
{
    /// From the moment that it is paid until the piece has landed.
    List<TileData>? _way;

    /// One for each time that the way comes over the start: what that has paid flies when the piece is there.
    readonly Queue<(TaskCompletionSource Reached, bool FillsChest)> _startsAhead = [];

    /// Walks so many tiles, or up to the end of an open path.
    public async Task MovePlayer(CancellationToken token, int distance, bool moveCamera)
    {
        if (distance == 0)
            return;
        if (moveCamera)
            FollowPiece();
        // A throw has begun its way before the die was seen.
        var path = _way ?? BeginWay(distance);
        var end = path.LastOrDefault() ?? TileUnderPiece;
        // Her neighbours are told where she stands.
        var cityEvent = WendlowUserDataManager.GetCurrentCityGameEvent();
        if (path.Count > 0 && EventsManager.IsEventJoined(cityEvent))
            EventsManager.SetScores(cityEvent, end.PosIndex, round: 0).Forget();
        try
        {
            await BoardGame.Move(Piece, path, _boardData.NextTileForIndex(end.PosIndex), token, OnPassTile);
            await Game.Seconds(Pause, token);
        }
        finally
        {
            EndWay();
        }
    }

    /// Called after each hop. `lastTile` is the tile after the one on which the walk ends.
    public async Task OnPassTile(TileData tileData, TileData? lastTile, bool isLastTile)
    {
        // Who walks past the question of the day chases it on.
        if (!isLastTile && tileData.PosIndex == BoardGame.DailyQuestion.CurrentTileData.PosIndex)
            await RefreshDailyQuestion(lastTile);
        if (!tileData.Is(BoardGameTileType.Go) || !_startsAhead.TryDequeue(out var start))
            return;
        start.Reached.SetResult();
        if (start.FillsChest)
            await SendStarToBriefcase();
    }

    /// The walk waits only for a star that the camera follows.
    async Task SendStarToBriefcase()
    {
        var stars = BoardGame.TeamChestRewardObjects;
        var star = stars.GetNewItemView();
        star.WorldPosition = BoardGame.PlayerItem!.WorldPosition;
        var flight = star.MoveToBriefcase(BoardGame.BriefcaseAnimated, BoardGame.PlayerItem, () => stars.GiveBack(star));
        if (star.ShouldFollow)
            await flight;
        else
            flight.Forget();
    }

    void PayPassingGo()
    {
        var reached = new TaskCompletionSource();
        var points = Assets.Board.PassGoMoment.GetItems(1).ToLookup(item => item.TypeName == TeamChestEventContent.TypeName);
        _startsAhead.Enqueue((reached, points.Contains(true)));
        GiveEventCurrency(points[false], "Pass go", useMultiplier: false, reached.Task);
        _economy.AddItems([.. points[true]]);
        LetFly(ScatterPassTokens(reached.Task));
    }

    /// Stores where the way ends and pays for all that lies on it in one stretch, so that closing the game meanwhile costs nothing.
    List<TileData> BeginWay(int steps)
    {
        var path = PathFrom(Piece.PosIndex, steps);
        if (path is [.., var end] && _boardData.IsInCity(end) && !IsAtStarDestination)
        {
            _boardData.SaveData.PlayerTileIndex = end.PosIndex;
            WendlowUserDataManager.SetDirty().Forget();
        }
        _way = path;
        if (BoardGame.IsStarDestinationEnabled())
        {
            WendlowUserDataManager.Data.SDTotalJump += path.Count;
            AccumulatedScore += path.Count;
        }
        BoardGame.PayWay(path);
        foreach (var _ in path.Where(tile => tile.Is(BoardGameTileType.Go)))
            PayPassingGo();
        return path;
    }

    void EndWay()
    {
        _way = null;
        BoardGame.EndWay();
        while (_startsAhead.TryDequeue(out var missed))
            missed.Reached.SetResult();
    }

    /// The tiles after this one. An open path may end sooner.
    List<TileData> PathFrom(int index, int steps)
    {
        var path = new List<TileData>();
        for (; path.Count < steps && _boardData.NextTileForIndex(index) is { } next; index = next.PosIndex)
            path.Add(next);
        return path;
    }
}
