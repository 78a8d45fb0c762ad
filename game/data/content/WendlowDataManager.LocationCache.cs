/*
 * Keeps the list as zipped JSON in one file, and in the device's preferences the index and the
 * language it was stored under. GetBackendLocations first tries LoadCachedLocationList, which
 * reads the file only if both still match, and hands a fresh list to CacheLocationList. A list
 * that cannot be read is cleared away, and null tells the caller to fetch.
 */
using System.Text;

namespace Wendlow;

/// The list of cities is long and seldom changes, so it is kept on the machine.
public sealed partial class WendlowDataManager
{
    public const string LocationCacheFileName = "cache_location_list.dat";
    public const string LocationCacheListIndexKey = "cache_location_list_index";

    /// With this `CacheIndex` no list is kept, and none that was kept is read.
    public const int NoCacheIndex = -1;

    const string LocationCacheLocaleKey = "cache_location_list_locale";
    /// <summary>
    /// Stands for a missing index. It must stay negative, so that it can never equal a CacheIndex
    /// that is in use.
    /// </summary>
    const int NeverCached = -1000;

    /// A list that was kept under another number is outdated.
    public int CacheIndex { get; set; } = NoCacheIndex;

    public static string LocationCacheFilePath => Path.Combine(Files.Cache, LocationCacheFileName);

    /// <summary>
    /// A list stored under index 4 is passed over once CacheIndex is 5, or once the language has
    /// changed. Its file stays until the next list overwrites it.
    /// </summary>
    bool HasCurrentLocationList => CacheIndex >= 0
        && Preferences.Device.Int(LocationCacheListIndexKey, NeverCached) == CacheIndex
        && Preferences.Device.Int(LocationCacheLocaleKey) == (int)CurrentLocale;

    public async Task CacheLocationList(List<LocationBackendData> locations)
    {
        // Any negative index turns storing off, not just NoCacheIndex.
        if (CacheIndex < 0)
        {
            Log.Info("Skipping location list caching due to invalid cache index");
            return;
        }
        try
        {
            // The file comes before the preferences: the other way round, a failed write would
            // leave them vouching for a list that is not there.
            await Files.Write(LocationCacheFilePath, Encryption.CompressWithGzip(Encoding.UTF8.GetBytes(Json.Write(locations))));
            Preferences.Device.Set(LocationCacheListIndexKey, CacheIndex);
            Preferences.Device.Set(LocationCacheLocaleKey, (int)CurrentLocale);
            Preferences.Device.Save();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Failed to cache location list: {e}");
            // A write that broke off may have left half a list.
            DeleteLocationCacheFileIfExists();
        }
    }

    public static void DeleteLocationCacheFileIfExists()
    {
        try
        {
            if (File.Exists(LocationCacheFilePath))
                File.Delete(LocationCacheFilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Failed to delete cached location list file: {e}");
        }
    }

    /// The next start fetches the cities again.
    public static void ClearCachedLocationList()
    {
        DeleteLocationCacheFileIfExists();
        // This puts the list out of use even when the file could not be deleted, which is only
        // logged: the index then reads as NeverCached.
        Preferences.Device.Remove(LocationCacheListIndexKey);
        Preferences.Device.Remove(LocationCacheLocaleKey);
        Preferences.Device.Save();
    }

    public void ClearLocationCache()
    {
        ClearCachedLocationList();
        Log.Info("Location cache cleared");
    }

    async Task<List<LocationBackendData>?> LoadCachedLocationList()
    {
        if (!HasCurrentLocationList)
            return null;
        try
        {
            // A file that is missing is no damage, so nothing is cleared.
            if (await Files.Read(LocationCacheFilePath) is not { } bytes)
                return null;
            // An empty file and an empty list both count as broken, and fall through to the
            // clearing below.
            if (bytes.Length > 0 && Json.Read<List<LocationBackendData>>(Unpack(bytes)) is { Count: > 0 } locations)
            {
                Log.Info("Loaded cached location list");
                return locations;
            }
            Log.Info("Cleared invalid cached location list");
        }
        catch (Exception e) when (e is JsonException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"Failed to load cached location list: {e}");
        }
        // Reached after unusable content as well as after a caught error, so that a broken file is
        // not tried again at every start.
        ClearCachedLocationList();
        return null;

        static string Unpack(byte[] bytes) => Encoding.UTF8.GetString(Encryption.ReadCompressedDataWithGzip(bytes));
    }
}
