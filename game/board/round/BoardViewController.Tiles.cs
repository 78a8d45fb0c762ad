namespace Wendlow;

partial class BoardViewController
{
    /// Seconds to take a breath on some tiles, before they do their part.
    const float Breather = 0.5f;

    /// `parentViewController` is the screen that hosts the walk; `roll` plays no part. Whatever fails on a tile ends only that tile.
    public async Task PlayTileEffects(int roll, IClosableViewController parentViewController, CancellationToken token)
    {
        var tile = TileUnderPiece;
        // A name that no kind has counts as a chance.
        var kind = tile.Kind ?? BoardGameTileType.Chance;
        if (BoardGame.IsBrickUnlocked(kind))
            await Guard.Await($"The {kind} tile failed.", () => PlayTile(kind, tile, parentViewController, token));
        else if (BoardGame.TileView(tile) is BoardGameTileView { CurrentState: TileState.Locked } locked)
            _tileInfoHUDView.ShowInfoForTile(locked, _economy);
        LetTileWait(false);

        if (DailyQuestionIndex == Piece.PosIndex)
            await Guard.Await("The question of the day failed.", () => LoadQuestionView(QuestionType.DailyQuestion, tile, token));
        await UpdateBoard();
        // What the way to a landmark brings for the passport is shown only when she is back in the city.
        if (IsOnTour(kind))
            return;
        Home.HomeViewTabViewController.UpdateUI();
        await Guard.Await("The passport failed.", Home.HomeViewTabViewController.AnimatePassportProgress);
    }

    /// Whoever has closed the game on the way to a tile, in the middle of a landmark's run or a question, or before she took a job, is taken there again.
    public async Task ResumeTile(CancellationToken token)
    {
        var saved = _boardData.SaveData;
        var waits = saved.TileWaits || TileUnderPiece.Kind switch
        {
            BoardGameTileType.Landmark => saved.OnLandmarkRun,
            BoardGameTileType.Newspaper => saved.JobOnTheLine,
            _ => false,
        };
        if (!waits)
            return;
        // Its question may not come, and must not be asked for without end.
        LetTileWait(false);
        _ = PreloadQuestions(null);
        await PlayTileEffects(0, Home, token);
        BoardCamera.ReleaseFocus(resetZoom: false);
        await Home.AnimateXpAndLevelUp(token);
    }

    async Task PlayTile(BoardGameTileType kind, TileData tile, IClosableViewController parentViewController, CancellationToken token)
    {
        if (kind is BoardGameTileType.Empty or BoardGameTileType.Local or BoardGameTileType.Landmark or BoardGameTileType.LandmarkStart || IsOnTour(kind))
            await Game.Seconds(Breather, token);
        // These pay at once. The others say themselves when they have paid, or remember how far she has come.
        if (kind is BoardGameTileType.Go or BoardGameTileType.Spinner or BoardGameTileType.Shield or BoardGameTileType.Local)
            LetTileWait(false);
        await (kind switch
        {
            BoardGameTileType.Question when OpponentUnderPiece is { Shown: true } => LoadQuestionView(QuestionType.VSQuestion, tile, token),
            BoardGameTileType.Question => LoadQuestionView(QuestionType.CityQuestion, tile, token),
            BoardGameTileType.JobToken when tile.Data != null => LoadQuestionView(QuestionType.JobQuestion, tile, token),
            BoardGameTileType.Chance => DrawChanceCard(token),
            BoardGameTileType.Go => Home.OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState.FREE),
            BoardGameTileType.Spinner => SpinForCash(token),
            BoardGameTileType.Landmark => VisitLandmark(tile, parentViewController, token),
            BoardGameTileType.Newspaper => ReadNewspaper(tile, token),
            BoardGameTileType.Shield => GiveShields(token),
            BoardGameTileType.Local => CollectPassTokens(tile),
            BoardGameTileType.StarDestinationQuestion => LoadQuestionView(QuestionType.StarDestinationQuestion, tile, token),
            _ when IsOnTour(kind) => AskOnTour(tile, token),
            _ => Task.CompletedTask,
        });
    }

    void LetTileWait(bool waits)
    {
        _boardData.SaveData.TileWaits = waits;
        WendlowUserDataManager.SetDirty().Forget();
    }

    /// The die helps her only after a long time without a landmark or newspaper, and that begins anew here.
    Task VisitLandmark(TileData tile, IClosableViewController parentViewController, CancellationToken token)
    {
        DiceManager.Reset();
        return GetSightsItemConfig() != null
            ? EnterLandmark(parentViewController, token)
            : LoadQuestionView(QuestionType.WorldQuestion, tile, token);
    }

    Task ReadNewspaper(TileData tile, CancellationToken token)
    {
        DiceManager.Reset();
        return LoadQuestionView(OpenJobs.Any() ? QuestionType.JobQuestion : QuestionType.WorldQuestion, tile, token);
    }

    /// As many shields as the multiplier says. For those that the player cannot carry she gets dice, if the settings allow it.
    Task GiveShields(CancellationToken token)
    {
        var shield = Items.ShieldItemConfig;
        var wanted = WendlowUserDataManager.GetDiceMultiplier();
        var granted = Math.Min(shield.RoomIn(_economy), wanted);
        Give(shield.Create(granted), "Shield tile");
        if (FirebaseManager.GetRemoteConfigBoolValue("ShieldTileOverflowEnabled"))
            Give(Items.Dice.Create(wanted - granted), "Shield tile overflow");
        return Task.CompletedTask;

        void Give(IEconomyItem item, string reason) =>
            LetFly(AddAndShowRewards([item], reason, token, null, useMultiplier: false, awaitAnimation: true));
    }

    int Shields => Items.ShieldItemConfig.CombinedAmountIn(_economy);

    static bool IsOnTour(BoardGameTileType kind) => kind is BoardGameTileType.LandmarkQuestion or BoardGameTileType.LandmarkCheckpoint
        or BoardGameTileType.LandmarkEnd or BoardGameTileType.LandmarkFinalQuestion;
}
