namespace Wendlow;

/// Where the player has been and where she may go next. The members' names are stored.
public sealed class JourneyData
{
    /// A draw at the airport brings at most so many cities. She may choose any other new city as well.
    public const int Offered = 5;

    /// Earlier offers are remembered, so that others come first.
    const int Remembered = 14;

    /// Older documents kept the current board apart from the others.
    public BoardSaveData? CityBoard { get; set; }

    /// One for each city, in the order in which she came to them; the last one is the newest.
    public List<BoardSaveData> CompletedBoards { get; set => field = value ?? []; } = [];

    /// The cities that were drawn at the airport, which shows the last five.
    public List<int> NextCityIds { get; set => field = value ?? []; } = [];

    /// Tokens of the travel pass: those that lie beside each of the five locals, and those that the board has yet to lay there.
    public List<int>? LocalsEventTokens { get; set; }
    public List<int>? AddedLocalsEventTokens { get; set; }

    // Until an older document has been converted its list may have gaps.
    public BoardSaveData? SaveDataForCity(int cityId) => CityBoard?.BoardId == cityId ? CityBoard : CompletedBoards.Find(board => board?.BoardId == cityId);

    /// How many cities the player had reached before this one; −1 if she has not been there.
    public int UnlockOrder(int cityId) => CompletedBoards.FindIndex(board => board?.BoardId == cityId);

    public void MigrateToSameList()
    {
        CompletedBoards.RemoveAll(board => board == null);
        if (CityBoard != null)
            CompletedBoards.Add(CityBoard);
        CityBoard = null;
    }

    /// The first board of a city stays, for it has the city's place in the order.
    public void RemoveSaveDataDuplicates() => CompletedBoards = [.. CompletedBoards.DistinctBy(board => board.BoardId)];

    /// Every city up to the path's current one gets a board, that one as the newest. Others stay just before it. No local gains or loses help by it.
    public void FixForProgressionPath(ProgressionPath progressionPath)
    {
        var economy = Wallet.Economy;
        var passed = progressionPath.PossiblePaths().Take(progressionPath.GetIndexOfStep<CityConfig>() + 1).OfType<CityConfig>().ToArray();
        if (passed is not [.., var current])
            return;
        foreach (var city in passed.Union(WendlowUserDataManager.VisitedCities))
            KeepLocalsWaiting(city);
        var helped = current.HelpCityPersonItemConfigs.Where(local => economy.AmountOf(local) > 0).ToArray();
        var boards = passed.Select(city => SaveDataForCity(city.CityId) ?? new() { BoardId = city.CityId }).ToArray();
        CompletedBoards = [.. boards[..^1], .. CompletedBoards.Except(boards), boards[^1]];
        // A finished city has no entries, but in the newest one only entries count.
        economy.AddItems([.. helped.Where(local => economy.AmountOf(local) == 0).Select(local => local.Create(local.MaxAmount))]);
        WendlowUserDataManager.SetDirty().Forget();
    }

    /// A board that is there already stays as it is.
    public void AddBoardToSaveData(CityConfig nextBoard, bool setIsNewCity, bool clearDrawnCities)
    {
        if (UnlockOrder(nextBoard.CityId) < 0)
            CompletedBoards.Add(new() { BoardId = nextBoard.CityId, NewCity = setIsNewCity });
        KeepLocalsWaiting(nextBoard);
        if (clearDrawnCities)
            NextCityIds.Clear();
        WendlowUserDataManager.SetDirty().Forget();
    }

    public void AddAllBoardsToSaveData(IEnumerable<CityConfig> cityConfigs)
    {
        foreach (var city in cityConfigs.Where(city => SaveDataForCity(city.CityId) == null))
            AddBoardToSaveData(city, setIsNewCity: true, clearDrawnCities: true);
    }

    /// Draws from each part of the way that is left, so that near and far cities are on offer.
    public void DrawNextCityIds(IReadOnlyList<CityConfig> cityConfigs)
    {
        if (NextCityIds.Count > Remembered)
            NextCityIds.RemoveRange(0, Offered);
        var unvisited = cityConfigs.Select(city => city.CityId).Where(id => SaveDataForCity(id) == null).ToArray();
        var fresh = unvisited.Except(NextCityIds).ToArray();
        if (fresh.Length < Offered)
        {
            NextCityIds.Clear();
            fresh = unvisited;
        }
        NextCityIds.AddRange(fresh.Length < Offered ? fresh : fresh.Chunk((fresh.Length + Offered - 1) / Offered).Select(Game.Chance.Pick));
        WendlowUserDataManager.SetDirty().Forget();
    }

    /// A local without an entry counts as helped once the player has travelled on: those who wait need one, the others must not get one.
    static void KeepLocalsWaiting(CityConfig city)
    {
        var waiting = city.HelpCityPersonItemConfigs.Where(local => Wallet.Economy.AmountOf(local) == 0);
        Wallet.Economy.AddItems([.. waiting.Select(local => local.Create(0))]);
    }
}
