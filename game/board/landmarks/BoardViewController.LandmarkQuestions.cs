namespace Wendlow;

/// The questions on the path to a landmark: a right answer turns its tile over, a wrong one leads back to the last checkpoint.
partial class BoardViewController
{
    /// Seconds: until the lifted piece is clear of its tile, on a turned tile, before the tiles turn back, and between two of them.
    const float Lifting = 0.1f, OnTurnedTile = 0.8f, BeforeTurningBack = 0.6f, TurningBack = 0.1f;

    /// The tile's place on the path says which question it is. A landmark with too few begins again with its first.
    public async Task LoadLandmarkQuestion(TileData tile, CancellationToken token)
    {
        if (_cachedLandmarkQuestions is not { Count: > 0 } questions)
            return;
        var index = tile.PosIndex - _boardData.LandmarkSection!.StartIndex;
        var last = index >= LandmarkQuestions - 1;
        var celebrated = new TaskCompletionSource();
        var reward = Task.CompletedTask;
        try
        {
            LandmarkViewController.ShowLandmarkInfo(false);
            var question = questions[index % questions.Count];
            var rewards = await Ask(QuestionType.LandmarkQuestion, question, [Items.Cash.Create(0)], BoardGame.LandmarkCards, Secure);
            LandmarkViewController.ShowLandmarkInfo(true);
            if (rewards is [])
                await LandmarkViewController.FailedQuestion(Token);
            if (rewards is null or [])
                return;
            await TurnTile(tile, token);
        }
        finally
        {
            celebrated.SetResult();
        }
        await reward;
        if (!last)
            return;
        _cachedLandmarkQuestions = null;
        _landmarkQuestionImageCache.Clear();
        LandmarkViewController.Complete();

        // A checkpoint is hers with the answer, and so is the landmark: she may close the game before it is celebrated.
        void Secure(List<IEconomyItem> earned)
        {
            if (earned.Count == 0)
                return;
            LandmarkViewController.AddEventCurrencyAmount(1);
            var isCheckpoint = tile.Is(BoardGameTileType.LandmarkCheckpoint);
            if (isCheckpoint || last)
                BankPoints();
            if (isCheckpoint)
                reward = ReachCheckpoint(celebrated.Task);
            if (last)
                CompleteLandmark();
        }
    }

    /// The piece hops back while the tiles behind it turn over again. A checkpoint stays as it is.
    public async Task MovePlayerBackToCheckpoint(CancellationToken token)
    {
        FollowPiece();
        var from = TileUnderPiece;
        var path = WayBackFrom(from);
        var landing = path.LastOrDefault() ?? from;
        LandmarkViewController.UpdateProgress(success: false);
        // Where it comes to rest, the piece looks ahead again.
        var hopping = BoardGame.Move(Piece, path, _boardData.NextTileForIndex(from.PosIndex), token, OnPassTile);
        await Game.Seconds(BeforeTurningBack, token);
        foreach (var tile in path.Prepend(from))
        {
            if (tile == landing && tile.Is(BoardGameTileType.LandmarkCheckpoint))
                break;
            if (tile == landing)
                BoardGame.PlayerItem!.Lift();
            (BoardGame.TileView(tile) as BoardGameTileView)?.SetTileFlipped(false, animated: true);
            await Game.Seconds(TurningBack, token);
        }
        await hopping;
    }

    /// Each bought try asks the same question again.
    async Task AskOnTour(TileData tile, CancellationToken token)
    {
        if (_boardWideSightsItemConfig == null)
            return;
        await LoadQuestionView(QuestionType.LandmarkQuestion, tile, token);
        while (LandmarkViewController.PlayOnBought)
        {
            LandmarkViewController.PlayOnBought = false;
            await LoadQuestionView(QuestionType.LandmarkQuestion, tile, token);
        }
    }

    async Task AskAtLandmark(TileData? tile, CancellationToken token)
    {
        if (_boardWideSightsItemConfig == null)
            return;
        await Guard.Await("The landmark's questions did not come.", () => Loading(_preloadingLandmarkTask));
        _preloadingLandmarkTask = Task.CompletedTask;
        // Without questions the run would never end.
        if (_cachedLandmarkQuestions is not { Count: > 0 })
            LandmarkViewController.Close();
        await LoadLandmarkQuestion(tile ?? TileUnderPiece, token);
    }

    async Task TurnTile(TileData tile, CancellationToken token)
    {
        BoardGame.PlayerItem!.Lift();
        await Game.Seconds(Lifting, token);
        (BoardGame.TileView(tile) as BoardGameTileView)?.SetTileFlipped(true, animated: true);
        LandmarkViewController.UpdateProgress(success: true);
        await (tile.Is(BoardGameTileType.LandmarkCheckpoint) ? LandmarkViewController.ShowCheckpointAnimation(token) : Game.Seconds(OnTurnedTile, token));
    }

    Task ReachCheckpoint(Task after)
    {
        var saved = _boardData.SaveData;
        var reward = CurrentCityConfig.LandmarkCheckpointRewards[saved.LandmarkCheckpoint == 0 ? 0 : 1].GetEconomyItem();
        saved.LandmarkCheckpoint++;
        var shown = AddAndShowRewards([reward], "Landmark checkpoint", Token, Items.GiftVisuals, useMultiplier: true, awaitAnimation: true, after);
        WendlowUserDataManager.Save().Forget();
        return shown;
    }

    void BankPoints() => _tourPoints.Add(Assets.Board.PlayOnMoment.GetItems(LandmarkViewController.Bank()), "Landmark Questions",
        WendlowUserDataManager.GetDiceMultiplier());

    List<TileData> WayBackFrom(TileData from)
    {
        var path = new List<TileData>();
        for (var index = from.PosIndex - 1; index >= _boardData.LandmarkSection!.StartIndex; index--)
        {
            path.Add(_boardData.Tiles[index]);
            if (path[^1].Kind is BoardGameTileType.LandmarkCheckpoint or BoardGameTileType.LandmarkStart)
                break;
        }
        return path;
    }
}
