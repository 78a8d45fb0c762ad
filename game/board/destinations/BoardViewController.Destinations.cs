namespace Wendlow;

/// A far place takes the table for a while. Each round there earns points for the player's team.
partial class BoardViewController
{
    const float DestinationGlide = 0.5f;

    /// The points of this round. The team has each at once, so that closing the game in the middle costs none.
    public int AccumulatedScore
    {
        get;
        set
        {
            if (value > field && Home.GetCurrentSpecialDestination()?.Data.OccurrenceGameEvent is { } contest)
                EventsManager.IncreaseScore(contest, (value - field) * WendlowUserDataManager.GetDiceMultiplier(), roundAmount: 0).Forget();
            field = value;
        }
    }

    public Task EnterStarDestination()
    {
        BoardGame.StarDestinationEnabled(true);
        _cachedStarDestinationQuestion = null;
        AccumulatedScore = 0;
        return PutPieceOn(_boardData.SpecialDestinationSection!.Tiles[0].PosIndex);
    }

    public Task LeaveStarDestination()
    {
        BoardGame.StarDestinationEnabled(false);
        return PutPieceOn(_boardData.SaveData.PlayerTileIndex);
    }

    public async Task AddStarDestinationScore(CancellationToken token)
    {
        var points = Assets.Destinations.StarDestinationScore.Create(AccumulatedScore).Times(WendlowUserDataManager.GetDiceMultiplier());
        AccumulatedScore = 0;
        // What the service has not taken yet goes along.
        await Guard.Await("The points of this round could not be sent.", () => Home.AddScoreToCurrentStarDestination(0));
        AddStarDestinationScoreVisually(token, points).Forget();
    }

    public async Task AddStarDestinationScoreVisually(CancellationToken token, IEconomyItem item)
    {
        EconomyManager.Instance.AnimateCollection(item, RewardOrigin, default, token).Forget();
        await Game.Seconds(0.5f, Game.RunToken);
        await Home.UpdateStarDestinationScoreVisually();
    }

    Task PutPieceOn(int tile)
    {
        BoardGame.PlacePiece(tile);
        return BoardCamera.FocusOn(BoardGame.PlayerItem!.WorldPosition, DestinationGlide);
    }
}
