namespace Wendlow;

/// The city in which the player is, and those that she has reached.
partial class WendlowUserDataManager
{
    public static JourneyData CurrentJourney => Data.CurrentJourney;

    /// Where the player is. She may have gone back to a city that she knows.
    public static CityConfig GetCurrentCityConfig() =>
        CurrentJourney.SaveDataForCity(Data.CurrentCityId) == null
            ? GetProgressionCityConfig()
            : GetCityFromCityId(Data.CurrentCityId) ?? GetProgressionCityConfig();

    /// The farthest that the player has come.
    public static CityConfig GetProgressionCityConfig() =>
        Enumerable.Reverse(CurrentJourney.CompletedBoards).Select(board => GetCityFromCityId(board.BoardId)).FirstOrDefault(city => city != null)
            ?? WendlowManager.Cities[0];

    public static CityConfig? GetCityFromCityId(int cityId) => WendlowManager.Cities.FirstOrDefault(city => city.CityId == cityId);

    /// In the order of the journey.
    public static IEnumerable<CityConfig> VisitedCities => WendlowManager.Cities.Where(city => CurrentJourney.SaveDataForCity(city.CityId) != null);

    /// Where a ticket leads. Null when the player has been everywhere.
    public static CityConfig? GetNextLockedCity() => WendlowManager.Cities.FirstOrDefault(city => CurrentJourney.SaveDataForCity(city.CityId) == null);

    /// Every journey has a first city.
    public static void InitCurrentJourney()
    {
        if (CurrentJourney.CompletedBoards.Count == 0)
            GoTo(WendlowManager.Cities[0]).NewCity = true;
    }

    /// The player is in this city from now on. Gives its board, a new one if she has never been there.
    public static BoardSaveData GoTo(CityConfig city)
    {
        var board = CurrentJourney.SaveDataForCity(city.CityId) ?? AddBoard(city);
        Change(it => it.CurrentCityId = city.CityId);
        return board;
    }

    static BoardSaveData AddBoard(CityConfig city)
    {
        var board = new BoardSaveData { BoardId = city.CityId, LandmarkIndex = city.GetCompletedLandmarks() };
        CurrentJourney.CompletedBoards.Add(board);
        CurrentJourney.NextCityIds.Clear();
        // A local without an entry counts as helped as soon as the player has travelled on.
        Wallet.Economy.AddItems(city.HelpCityPersonItemConfigs.Select(local => local.Create(0)));
        return board;
    }
}
