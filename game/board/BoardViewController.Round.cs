namespace Wendlow;

/// One round: the die is thrown, the piece walks as far as it shows, and the tile on which it lands does its part.
partial class BoardViewController
{
    /// Milliseconds between one thing and the next, so that the eye can follow.
    const int Pause = 300;

    /// How many tiles ahead the camera looks.
    const int TilesAhead = 3;

    /// Begins with everything that is owed for the throw, before anybody can close the game.
    public async Task PlayRound(Throw roll, CancellationToken token)
    {
        PayWay(roll);
        CountForQuests(roll);
        Questions.PreloadQuestions();
        try
        {
            await ShowThrow(roll.Value, token);
            await Walk(roll, token);
        }
        finally
        {
            Wallet.Economy.ResumeItemUpdatedCallbacks(Wallet.Economy.GetFactory(roll.JumpReward.TypeName), withUpdate: true);
        }
        await PlayTileEffects(roll.Path[^1], token);
        TrackingListener?.PlayRound(roll.Value, _boardData.TileWithIndex(_boardData.PlayerData!.PosIndex)!.TileType);
    }

    /// The piece, the die beside it and the next tiles come into view.
    void LookAlong(TileData tile) => Camera.LookAlong(_boardGame.TileView(tile)!.WorldPosition, WayFrom(tile));

    Vector3 WayFrom(TileData tile)
    {
        var ahead = tile;
        for (var i = 0; i < TilesAhead; i++)
            ahead = _boardData.NextTileForIndex(ahead.PosIndex) ?? ahead;
        return Vector3.Normalize(Place(ahead) - (Place(tile) + Place(_boardData.PreviousTileForIndex(tile.PosIndex))) / 2);

        Vector3 Place(TileData? of) => _boardGame.TileView(of ?? tile)!.WorldPosition;
    }
}
