namespace Wendlow;

/// One round: the die is thrown, the piece walks as far as it shows, and the tile on which it lands does its part.
partial class BoardViewController
{
    /// Milliseconds between one thing and the next, so that the eye can follow.
    const int Pause = 300;

    public async Task PlayRound(Throw roll, CancellationToken token)
    {
        Questions.PreloadQuestions();
        try
        {
            await ShowThrow(roll.Value, token);
            await MovePlayer(roll.Path, token);
            await PlayTileEffects(roll.Path[^1], token);
        }
        finally
        {
            Camera.ReleaseFocus(resetZoom: false);
        }
    }

    async Task MovePlayer(IReadOnlyList<TileData> path, CancellationToken token)
    {
        Follow(_boardGame.PlayerItem!);
        await _boardGame.Move(_boardData.PlayerData!, path, _boardData.NextTileForIndex(path[^1].PosIndex), token);
        await Game.Delay(Pause, token);
    }

    void Follow(Node3D piece) => Camera.FocusOn(piece, releaseAfterReached: false, focusZoom: true, yOffset: 0);
}
