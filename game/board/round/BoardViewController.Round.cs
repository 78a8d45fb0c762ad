namespace Wendlow;

/// One round: the die is thrown, the piece walks as far as it shows, and the tile on which it lands does its part.
partial class BoardViewController
{
    /// Seconds between one thing and the next, so that the eye can follow.
    const float Pause = 0.3f;

    const float UntilDieIsFollowed = 0.25f;

    /// Whoever has taken the dice calls this at once: what the way brings is hers before the die is seen.
    public async Task PlayRound(IClosableViewController parentViewController, bool moveCamera, CancellationToken token, int? diceThrowOverride = null)
    {
        try
        {
            var distance = await DiceThrow(token, diceThrowOverride);
            if (BoardGame.Opponents.Shown)
                RefreshEventPlayers().Forget();
            await MovePlayer(token, distance, moveCamera);
            await PlayTileEffects(distance, parentViewController, token);
            BoardCamera.ReleaseFocus(resetZoom: false);
            TrackingListener?.PlayRound(distance, TileUnderPiece.TileType);
            await Home.AnimateXpAndLevelUp(token);
            await ShowAutoPopups(token);
            await Home.TryOpenAvailableLoot(token);
            if (BoardGame.IsStarDestinationEnabled())
                await AddStarDestinationScore(token);
        }
        finally
        {
            EndWay();
            _autoPopupAwaitTasks.Clear();
        }
    }

    /// Stock: in a round the camera follows the piece.
    public async Task DelayedFollowDice(CancellationToken token)
    {
        await Game.Seconds(UntilDieIsFollowed, Game.RunToken);
        BoardCamera.FocusOn(BoardGame.Dice1.DiceContainer, releaseAfterReached: false, focusZoom: false, yOffset: 0);
    }

    Task ShowAutoPopups(CancellationToken token) =>
        AutoPopupManager.Instance.ShowAutoPopups(Stack, token, AutoPopupManager.PlayRound, [.. _autoPopupAwaitTasks, Home.PointsOnTheirWay]);
}
