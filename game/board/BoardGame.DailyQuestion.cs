namespace Wendlow;

/// The wandering question of the day, and the free tiles on which visitors of the board may stand.
partial class BoardGame
{
    const int Reach = 6;

    static readonly HashSet<BoardGameTileType> AllowedOpponentTiles = [BoardGameTileType.Empty, BoardGameTileType.Question, BoardGameTileType.Shield];

    public BoardGameDailyQuestion DailyQuestion { get; } = new();

    /// The day whose question the board offers, and that question once it has been fetched.
    public DateTime DailyDate { get; set; } = DeviceClock.Local;
    public WendlowQuestion? CachedDailyQuestion { get; set; }

    /// That day has passed and is being made up for; a freeze had saved it.
    public bool IsRetro { get; set; }
    public bool DailyDateFrozen { get; set; }

    /// A free tile of the city's loop among the next ones, this one included; without a distance, anywhere. The first tile when none is free.
    public int GetAllowedOpponentTile(int from, int maxDistance = 0)
    {
        var tiles = _boardData.MainSection!.Tiles;
        var free = Enumerable.Range(from, maxDistance > 0 ? maxDistance : tiles.Count)
            .Select(i => tiles[i % tiles.Count])
            .Where(tile => tile.Kind is { } kind && AllowedOpponentTiles.Contains(kind) && tile.PosIndex != DailyQuestion.CurrentTileData?.PosIndex)
            .ToArray();
        return free.Length > 0 ? Game.Chance.Pick(free).PosIndex : 0;
    }

    /// Shows the question as long as it waits for an answer. After a move it hops on, near to where the piece came to rest.
    public async Task UpdateDailyQuestion(TileData? finalTile, bool answeredToday)
    {
        DailyQuestion.Active = !answeredToday;
        if (answeredToday)
            return;
        if (DailyQuestion.CurrentTileData is not { } marker)
        {
            var place = GetAllowedOpponentTile(0);
            DailyQuestion.CurrentTileData = new() { TileType = TileData.DailyQuestion, PosIndex = place, Id = _boardData.NewId() };
            DailyQuestion.WorldPosition = SurfaceOf(place);
            return;
        }
        var target = finalTile == null ? GetAllowedOpponentTile(0) : GetAllowedOpponentTile(finalTile.PosIndex, Reach);
        var way = new Timeline(DailyQuestion);
        while (marker.PosIndex != target && _boardData.NextTileForIndex(marker.PosIndex) is { } next)
        {
            marker.PosIndex = next.PosIndex;
            way.Then(DailyQuestion.JumpTo(SurfaceOf(next.PosIndex), 0.25f, 1, 0.25f));
        }
        await way.Ended;
    }

    Vector3 SurfaceOf(int boardIndex) => TileView(boardIndex)!.SurfaceTransform(false).WorldPosition;
}
