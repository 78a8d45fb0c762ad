namespace Wendlow;

partial class WendlowUserDataManager
{
    public static JourneyData CurrentJourney
    {
        get => Data.CurrentJourney;
        set => Change(it => it.CurrentJourney = value);
    }

    public static int CurrentCityId
    {
        get => Data.CurrentCityId;
        set => Change(it => it.CurrentCityId = value);
    }

    public static IEnumerable<CityConfig> VisitedCities => Cities.Where(city => CurrentJourney.SaveDataForCity(city.CityId) != null);

    static IReadOnlyList<CityConfig> Cities => WendlowManager.Cities;

    public static void Init(ProgressionPath progressionPath) => Own.Value.Path = progressionPath;

    /// Converts the journey of an older document, and gives a new one its first city.
    public static void InitCurrentJourney()
    {
        CurrentJourney.MigrateToSameList();
        CurrentJourney.RemoveSaveDataDuplicates();
        if (CurrentJourney.CompletedBoards.Count > 0)
            return;
        WasFirstStart = true;
        Data.UserCreated = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
        CurrentJourney.AddBoardToSaveData(Cities[0], setIsNewCity: false, clearDrawnCities: true);
    }

    public static int GetCurrentCityId() => CurrentCityId > 0 ? CurrentCityId : GetProgressionCityConfig().CityId;

    /// Where the player is. She may have gone back to a city that she knows.
    public static CityConfig GetCurrentCityConfig() =>
        (CurrentJourney.SaveDataForCity(CurrentCityId) == null ? null : FindCity(CurrentCityId)) ?? GetProgressionCityConfig();

    /// The farthest that the player has come, of the cities that the game still has.
    public static CityConfig GetProgressionCityConfig() =>
        Enumerable.Reverse(CurrentJourney.CompletedBoards).Select(board => board == null ? null : FindCity(board.BoardId)).FirstOrDefault(city => city != null)
            ?? Own.Value.Path?.GetStepInPath<CityConfig>()
            ?? Cities[0];

    public static CityConfig? GetCityFromCityId(int cityId)
    {
        var city = FindCity(cityId);
        if (city == null)
            Log.Error($"City with ID {cityId} not found in RemoteCityConfigList.");
        return city;
    }

    /// Where a ticket leads, unless the player chooses her cities herself. Null when she has been everywhere.
    public static CityConfig? GetNextLockedCity() => Cities.FirstOrDefault(city => CurrentJourney.SaveDataForCity(city.CityId) == null);

    /// Only sees to it that there is a journey: the world map does the travelling.
    public static void TravelTo(int cityId, IEconomyItem? priceItem, bool firstTimeVisit) => Change(it => it.CurrentJourney ??= new());

    static CityConfig? FindCity(int cityId) => Cities.FirstOrDefault(city => city.CityId == cityId);
}
