namespace Wendlow;

partial class HomeViewController
{
    RemoteCityConfigList? _cityConfigList;
    CityConfig? _currentCityConfig, _currentProgressCityConfig;

    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    /// In the order of the journey.
    public IReadOnlyList<CityConfig> GetCityConfigs() => _cityConfigList?.CityConfigs ?? [];

    public CityConfig GetLastCity() => GetCityConfigs()[^1];

    /// The one after the path's own, whether she has been there or not; after the last comes the last.
    public CityConfig GetNextCityConfig() => GetCityConfigs()[Math.Clamp(_progressionPath.GetIndexOfStep<CityConfig>() + 1, 0, GetCityConfigs().Count - 1)];

    public bool AllCitiesUnlocked() =>
        WendlowUserDataManager.HasData && GetCityConfigs() is { Count: > 0 } cities && cities.All(city => Journey.SaveDataForCity(city.CityId) != null);

    /// The city on the table once she has been everywhere, where the document's question of this name has no answer.
    public CityConfig? GetNextLockedCity() => WendlowUserDataManager.GetNextLockedCity() ?? _currentCityConfig;

    /// The one on the table. What her document says is `WendlowUserDataManager.GetCurrentCityConfig`.
    public CityConfig? GetCurrentCity() => _currentCityConfig;

    /// The farthest that she has come.
    public CityConfig? GetCurrentProgressCity() => _currentProgressCityConfig;

    public void UpdateCurrentProgressCityConfig(CityConfig currentProgressCityConfig) => _currentProgressCityConfig = currentProgressCityConfig;
}
