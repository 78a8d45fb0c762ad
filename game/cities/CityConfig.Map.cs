using System.Globalization;

namespace Wendlow;

/// Where the city lies, on the map of the world and on the player's journey.
partial class CityConfig
{
    /// In steps of sixty degrees, x east and z north.
    public Vector3 WorldMapPosition { get; private set; }

    /// The player is here.
    public bool IsCurrentCity => WendlowUserDataManager.GetCurrentCityConfig() == this;

    /// The player has come to it.
    public bool IsUnlocked => WendlowUserDataManager.CurrentJourney.SaveDataForCity(CityId) != null;

    public CityProgressState MapState => IsCurrentCity ? CityProgressState.Current
        : !IsUnlocked ? WendlowUserDataManager.GetNextLockedCity() == this ? CityProgressState.Next : CityProgressState.Locked
        : LocalsCompleted() ? CityProgressState.Completed : CityProgressState.InProgress;

    /// A city may lie a little beside its true place, so that its pin can be tapped.
    public void SetOptions(IEnumerable<LocationOptionBackendData> options)
    {
        foreach (var option in options.Where(option => option.OptionKey == "world_map_position"))
        {
            float[] numbers = [.. (option.OptionValue ?? "").Split(',').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var number)
                ? number
                : float.NaN)];
            if (numbers is [var x, var y, var z] && !numbers.Any(float.IsNaN))
                WorldMapPosition = new(x, y, z);
        }
    }
}
