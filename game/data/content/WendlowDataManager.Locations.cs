using System.Text;

namespace Wendlow;

/// The cities. Their list is long and seldom changes, so it is kept on the machine.
public sealed partial class WendlowDataManager
{
    /// With it no list is kept, and none is trusted.
    public const int NoCacheIndex = -1;

    /// A list that was kept under another number is outdated.
    public int CacheIndex { get; set; } = NoCacheIndex;

    static string CacheFile => Path.Combine(Files.Cache, "cache_location_list.dat");

    /// All cities with their landmarks, locals, jobs and souvenirs.
    public async Task<List<LocationBackendData>> GetBackendLocations()
    {
        var index = CacheIndex;
        var locale = WendlowI2Manager.GetLocale();
        if (index != NoCacheIndex && await ReadCache() is { Locations.Count: > 0 } kept && (kept.Index, kept.Locale) == (index, locale))
            return kept.Locations;
        var locations = await Require<List<LocationBackendData>>("get_location_list_new.php",
            ("include_landmarks", "1"), ("include_locals", "1"), ("include_souvenirs", "1"), ("include_jobs", "1"),
            ("include_options", "0"), ("include_backdrops", "0"), Dev);
        if (index != NoCacheIndex)
            await WriteCache(new(index, locale, locations));
        return locations;
    }

    /// The next start fetches the cities again.
    public static void ClearLocationCache() => File.Delete(CacheFile);

    public Task<List<CityConfigData>> GetCityConfigs() => Require<List<CityConfigData>>("get_locations.php");

    public Task<List<LocationOptionBackendData>?> GetBackendLocationOptions(long locationId) =>
        Ask<List<LocationOptionBackendData>>("get_location_options.php", ("location_id", Number(locationId)));

    public Task<List<LocationOptionBackendData>?> GetAllWorldmapLocationOptions() => Ask<List<LocationOptionBackendData>>("get_worldmap_options.php");

    public Task<List<LocationBackdropBackendData>?> GetLocationBackdrops(long locationId) =>
        Ask<List<LocationBackdropBackendData>>("get_location_backdrops.php", ("location_id", Number(locationId)));

    public Task<List<SpecialDestinationBackendData>?> GetSpecialDestinations() =>
        Ask<List<SpecialDestinationBackendData>>("get_special_destinations.php", Dev);

    public Task<List<MilestoneBackendData>?> GetMilestones() => Ask<List<MilestoneBackendData>>("get_milestones.php");

    static async Task<KeptLocations?> ReadCache()
    {
        try
        {
            return await Files.Read(CacheFile) is { } bytes ? Json.Read<KeptLocations>(Encoding.UTF8.GetString(bytes)) : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("Failed to load cached location list.", e);
            return null;
        }
    }

    static async Task WriteCache(KeptLocations kept)
    {
        try
        {
            await Files.Write(CacheFile, Encoding.UTF8.GetBytes(Json.Write(kept)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("Failed to cache location list.", e);
        }
    }

    sealed record KeptLocations(int Index, int Locale, List<LocationBackendData> Locations);
}
