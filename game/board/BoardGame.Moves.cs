namespace Wendlow;

/// How the piece walks, and how tiles give way under it.
partial class BoardGame
{
    Action<BoardGameTileView>? _jumpReward;

    /// Called for each tile of the city's loop that the piece hops onto; none when hops pay nothing.
    public void InitReward(Action<BoardGameTileView>? jumpReward) => _jumpReward = jumpReward;

    /// Hops along the path. Who waits for `passTile` is waited for after each hop.
    public async Task Move(TileData player, IReadOnlyList<TileData> path, TileData? nextFinalTile, CancellationToken token,
        Func<TileData, TileData?, bool, Task>? passTile = null)
    {
        if (path.Count == 0 || PlayerItem is not { } piece)
            return;
        var highValue = path[^1].Kind is { } kind and (BoardGameTileType.Landmark or BoardGameTileType.Newspaper) && IsBrickUnlocked(kind);
        if (path.Count > 1)
            piece.StartMove(0.2f);
        await Game.Delay(50, token);
        for (var i = 0; i < path.Count; i++)
        {
            var last = i == path.Count - 1;
            var (impact, duration, power) = !last ? (0.3f, 0.15f, 0.25f) : highValue ? (0.8f, 0.5f, 1f) : (0.6f, 0.15f, 0.25f);
            var tile = path[i];
            var view = TileView(path[i])!;
            piece.MoveOneStep(power, duration, last, view, TileView(last ? nextFinalTile : path[i + 1]));
            Land(tile, view, duration - 0.15f);
            await Game.Seconds(duration + (last ? 0.05f : 0), token);
            Impact(impact, tile.PosIndex, 0);
            if (last)
                piece.EndMove(0.2f);
            if (passTile != null)
                await passTile(tile, nextFinalTile, last);
        }
        player.PosIndex = path[^1].PosIndex;
    }

    /// Where a die comes to rest for somebody who stands here and looks along the way: on the lawn beside her.
    public Vector3 PlaceForDie(Vector3 piece, Vector3 ahead)
    {
        var here = Flat(piece);
        var way = new Vector2(ahead.X, ahead.Z);
        var standing = BoardPlan.Cards.Select(card => (new Vector2(card.X, card.Z), card.Height * 0.4f, card.Height))
            .Append((BoardPlan.Landmark, 1.2f, 2.5f))
            .Concat(LocalsItems.Select(local => (Flat(local.WorldPosition), 0.62f, 0.8f)))
            .Concat(new[] { CityQuestionCards, ChanceCards, DailyQuizCards, LandmarkCards }.Select(pile => (Flat(pile.WorldPosition), 0.62f, 0f)));
        var place = RestingPlace.Near(here + way * 0.4f + new Vector2(way.Y, -way.X) * 1.9f, way, [.. standing]);
        return OnBoard(place.X, place.Y, BoardPlan.Lawn);

        static Vector2 Flat(Vector3 place) => new Vector2(place.X, place.Z) / BoardGameTileView.TileWidth;
    }

    public void Impact(float force, int boardIndex, float delay) => Impact(force, boardIndex, delay, rotate: false, direction: 0);

    /// Bounces a tile and whoever stands beside it. A hard landing ripples on to its neighbours.
    public void Impact(float force, int boardIndex, float delay, bool rotate, int direction)
    {
        if (_boardData.TileWithIndex(boardIndex) is not { } tile)
            return;
        TileView(tile)?.Impact(force, delay, rotate, direction);
        if (tile.Is(BoardGameTileType.Local))
            LocalOf(tile)?.Impact(force, delay + 0.05f, rotate, direction);
        if (force <= 1)
            return;
        if (direction is 0 or 1 && _boardData.NextTileForIndex(boardIndex) is { } next)
            Impact(force * 0.6f, next.PosIndex, delay + 0.06f, rotate: true, direction: 1);
        if (direction is 0 or -1 && _boardData.PreviousTileForIndex(boardIndex) is { } previous)
            Impact(force * 0.6f, previous.PosIndex, delay + 0.06f, rotate: true, direction: -1);
    }

    /// The landmark on the stand makes room for the next one.
    public async Task SwapToLandmark(Picture? landmark, CancellationToken token)
    {
        await Game.Delay(1000, token);
        LandmarkItemOnStand.DoDissappearAnim();
        await Game.Delay(500, token);
        InitLandmark(landmark);
        LandmarkItemOnStand.DoAppearAnim();
        await Game.Delay(700, token);
        if (landmark == null)
            return;
        PlayerItem?.Lift();
        await Game.Delay(100, token);
        foreach (var tile in Tiles(_boardData.LandmarkSection).Reverse())
        {
            tile.SetTileFlipped(false, animated: true);
            await Game.Delay(200, token);
        }
    }

    /// Also comes when the move is cancelled meanwhile: the piece lands all the same.
    void Land(TileData tile, BaseTileView view, float delay)
    {
        if (view is not BoardGameTileView landed || _jumpReward is not { } reward || tile.PosIndex >= _boardData.MainSection!.Tiles.Count)
            return;
        _ = new Tween(this, 0, 1, 0, _ => reward(landed), delay: delay + 0.075f);
    }

    ItemOnStand? LocalOf(TileData tile)
    {
        var rank = _boardData.MainSection!.Tiles.Where(other => other.Is(BoardGameTileType.Local)).TakeWhile(other => other != tile).Count();
        return rank < LocalsItems.Count ? LocalsItems[rank] : null;
    }
}
