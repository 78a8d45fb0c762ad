namespace Wendlow;

/// The wandering question of the day, and the free tiles on which visitors of the board may stand.
partial class BoardGame
{
    /// How many tiles ahead the question and the visitors look for their next place.
    const int Reach = 6;

    static readonly HashSet<string> AllowedOpponentTiles =
        [nameof(BoardGameTileType.Empty), nameof(BoardGameTileType.Question), nameof(BoardGameTileType.Shield)];

    public BoardGameDailyQuestion DailyQuestion { get; } = new();

    /// The day whose question the board offers, and that question once it has been fetched.
    public DateTime DailyDate { get; set; } = DeviceClock.Local;
    public WendlowQuestion? CachedDailyQuestion { get; set; }

    /// The day that was on offer when the player looked away.
    public DateTime DailyDatePaused { get; set; }

    /// A past day is being made up for; a frozen one was bridged in the streak.
    public bool IsRetro { get; set; }
    public bool DailyDateFrozen { get; set; }

    /// A free tile of the city's loop among the next ones, `from` included; without a distance, any up to its end. An empty record when none is free.
    public TileData GetAllowedOpponentTile(int from, int maxDistance)
    {
        if (_boardData.MainSection?.Tiles is not { Count: > 0 } tiles)
            return new();
        var free = Enumerable.Range(from, maxDistance > 0 ? maxDistance : Math.Max(0, tiles.Count - from))
            .Select(i => tiles[i % tiles.Count])
            .Where(tile => AllowedOpponentTiles.Contains(tile.TileType) && tile.PosIndex != DailyQuestion.CurrentTileData.PosIndex)
            .Where(tile => Opponents.GetOpponentsByPosIndex(tile.PosIndex).Count == 0)
            .ToArray();
        return free.Length > 0 ? Game.Chance.Pick(free) : new();
    }

    /// Shows the question as long as it waits for an answer. Each further call has it hop on: near to `finalTile`, or anywhere without one.
    public async Task UpdateDailyQuestion(TileData? finalTile)
    {
        DailyQuestion.Active = !WendlowUserDataManager.CompletedTodaysDailyQuestion();
        if (!DailyQuestion.Active)
            return;
        var marker = DailyQuestion.CurrentTileData;
        if (marker.Id == 0)
        {
            var place = marker.PosIndex > 0 ? marker.PosIndex : AnyInSight().PosIndex;
            DailyQuestion.CurrentTileData = new() { TileType = TileData.DailyQuestion, PosIndex = place, Id = DeviceClock.Local.GetDateInt() };
            DailyQuestion.WorldPosition = SurfaceOf(place);
            DailyQuestion.WorldRotation = TileView(place)!.WorldRotation;
            return;
        }
        var target = (finalTile == null ? AnyInSight() : GetAllowedOpponentTile(finalTile.PosIndex, Reach)).PosIndex;
        if (WayTo(marker.PosIndex, target) is not { Count: > 0 } way)
            return;
        marker.PosIndex = target;
        DailyQuestion.Walk([.. way.Select(tile => SurfaceOf(tile.PosIndex))], TileView(target)!.WorldRotation);
        await Game.Seconds(0.5f);
    }

    /// Her own piece would hide the question.
    TileData AnyInSight() => GetAllowedOpponentTile(PlayerItem!.GetItem()!.PosIndex + 1, _boardData.MainSection!.Tiles.Count - 1);

    /// The tiles after one place up to another, once round the loop at most.
    List<TileData> WayTo(int from, int target)
    {
        var way = new List<TileData>();
        for (; from != target && way.Count <= _boardData.MainSection!.Tiles.Count && _boardData.NextTileForIndex(from) is { } next; from = next.PosIndex)
            way.Add(next);
        return way;
    }

    /// Who comes back on another day gets that day's question, unless she is making up for an earlier one.
    public Action? NewDay { get; set; }

    internal void OnApplicationFocus(bool focus)
    {
        if (!focus)
            DailyDatePaused = DailyDate.Date;
        else if (!IsRetro && DailyDatePaused != DeviceClock.Local.Date)
            NewDay?.Invoke();
    }
}
