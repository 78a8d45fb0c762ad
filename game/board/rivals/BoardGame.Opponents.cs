namespace Wendlow;

/// Where the other travellers stand, and how they make room for the player.
partial class BoardGame
{
    const float OpponentMoveChance = 0.5f, OpponentHitDelay = 0.1f;

    public BoardGameOpponents Opponents { get; } = new();

    /// Takes this traveller's piece off the board, puts it on, or perhaps lets it walk a little.
    public async Task UpdateOpponentAsync(WendlowEventUserData player, bool kicked)
    {
        if (kicked)
        {
            if (Opponents.GetExistingOpponent(player) is not { } leaving)
                return;
            Log.Info($"Opponent {player.PlayerId} kicked from board.");
            Opponents.GiveBack(leaving);
            return;
        }
        var opponent = Opponents.GetOpponent(player);
        if (opponent.CurrentTileData is not { } place || place.Id != player.ID)
            await PlaceOpponent(opponent, player);
        else if (Game.Chance.Hit(OpponentMoveChance))
            WalkOpponent(opponent, place, GetAllowedOpponentTile(place.PosIndex + 1, Reach).PosIndex);
    }

    async Task PlaceOpponent(BoardGameOpponent opponent, WendlowEventUserData player)
    {
        opponent.Init(player);
        await opponent.LoadImage();
        // The board may have been cleared meanwhile.
        if (Opponents.GetExistingOpponent(player) != opponent || opponent.CurrentTileData != null)
            return;
        // The start, when no other tile is free.
        var place = GetAllowedOpponentTile(0, -1).PosIndex;
        opponent.CurrentTileData = new() { TileType = player.TypeName, Id = player.ID, PosIndex = place };
        if (TileView(place) is { } tile)
        {
            opponent.WorldPosition = SurfaceOf(place);
            // Its left is known only once it has turned.
            opponent.Rotate(tile, TileView(_boardData.NextTileForIndex(place)), 0.1f)?.Finish();
            MakeRoomIfTaken(opponent, place);
        }
        Log.Info($"Opponent {player.PlayerId} spawned on board. Appear!");
        opponent.Appear().Forget();
        opponent.ShowNametag();
    }

    void WalkOpponent(BoardGameOpponent opponent, TileData place, int target)
    {
        if (WayTo(place.PosIndex, target) is not { Count: > 0 } way)
            return;
        place.PosIndex = target;
        opponent.Walk(way.Select(tile => (TileView(tile)!, TileView(_boardData.NextTileForIndex(tile.PosIndex)))), () => MakeRoomIfTaken(opponent, target));
    }

    /// Goes by where the player's piece is seen: during a walk its record still names the tile on which that began.
    void MakeRoomIfTaken(BoardGameOpponent opponent, int place)
    {
        if (Vector3.Distance(PlayerItem!.WorldPosition, SurfaceOf(place)) < BoardGameTileView.TileWidth / 2)
            opponent.StepAside();
    }

    /// Whoever stands on this tile steps aside, and all others step back.
    void MakeRoomOn(int place)
    {
        foreach (var opponent in Opponents.GetOpponents())
            if (opponent.CurrentTileData?.PosIndex == place)
                opponent.StepAside();
            else
                opponent.StepBack();
    }

    void HitOpponentsOn(int place)
    {
        foreach (var opponent in Opponents.GetOpponentsByPosIndex(place))
            After(OpponentHitDelay, opponent.Hit);
    }
}
