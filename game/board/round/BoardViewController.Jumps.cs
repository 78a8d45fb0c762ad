namespace Wendlow;

/// Walks without a throw, for the developer menu.
partial class BoardViewController
{
    const int Lap = 32;

    /// To the next tile of this kind, other than the piece's own; where there is none, once round the city.
    public async Task GoToTileWithType(IClosableViewController parentViewController, BoardGameTileType tileType, CancellationToken token)
    {
        if (StepsTo(tile => tile.Is(tileType) && tile.PosIndex != Piece.PosIndex) is { } distance)
            await GoAndShowPopups(distance, parentViewController, token);
        else
            await GoFullLap(parentViewController, token);
    }

    public Task GoFullLap(IClosableViewController parentViewController, CancellationToken token) => GoAndPlay(Lap, parentViewController, token);

    public async Task GoToTileWithDailyQuestion(HomeViewController parentViewController, CancellationToken token)
    {
        if (StepsTo(tile => tile.PosIndex == DailyQuestionIndex) is { } distance)
            await GoAndShowPopups(distance, parentViewController, token);
    }

    /// The piece's own tile counts. None when no tile ahead is wanted.
    int? StepsTo(Predicate<TileData> isWanted)
    {
        List<TileData> ahead = [TileUnderPiece, .. PathFrom(Piece.PosIndex, _boardData.Tiles.Count - 1)];
        return ahead.FindIndex(isWanted) is >= 0 and var steps ? steps : null;
    }

    async Task GoAndShowPopups(int distance, IClosableViewController parentViewController, CancellationToken token)
    {
        await GoAndPlay(distance, parentViewController, token);
        await ShowAutoPopups(token);
        _autoPopupAwaitTasks.Clear();
    }

    async Task GoAndPlay(int distance, IClosableViewController parentViewController, CancellationToken token)
    {
        _ = PreloadQuestions(PathFrom(Piece.PosIndex, distance).LastOrDefault() ?? TileUnderPiece);
        await MovePlayer(token, distance, moveCamera: true);
        await PlayTileEffects(distance, parentViewController, token);
        BoardCamera.ReleaseFocus(resetZoom: false);
    }
}
