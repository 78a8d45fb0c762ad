/*
 * Asks the service for cities and for what belongs to them: sights, souvenirs, options, backdrops
 * and texts. Only GetBackendLocations uses the stored list; it returns that if it can, and
 * otherwise fetches one and has it stored. The other methods send a request at each call and may
 * give null.
 */
namespace Wendlow;

public sealed partial class WendlowDataManager
{
    /// All cities, unless some are named. A list that was kept is the answer whatever cities and parts are asked for.
    public async Task<List<LocationBackendData>?> GetBackendLocations(bool includeLandmarks = true, bool includeLocals = true, bool includeJobs = true,
        IReadOnlyList<int>? includedLocations = null, bool includeSouvenirs = true, bool includeOptions = false, bool includeBackdrops = false)
    {
        const string Endpoint = "get_location_list_new.php";
        if (await LoadCachedLocationList() is { } kept)
            return kept;
        Log.Info("Fetching location list from backend");
        (string, string)[] chosen = includedLocations == null ? [] : [("include_cities", string.Join(',', includedLocations.Select(id => Number(id))))];
        // Without named cities the field include_cities is left out altogether; cities 2 and 5 go
        // as one text joined by a comma. No reply at all is an error, unlike a reply that refuses.
        var reply = await Post<List<LocationBackendData>>(Endpoint, insist: true,
        [
            Locale, .. Parts(includeLandmarks, includeLocals, includeJobs, includeSouvenirs),
            Flag("include_options", includeOptions), Flag("include_backdrops", includeBackdrops), Dev, .. chosen,
        ]) ?? throw Nothing(Endpoint);
        // Only a reply that reports success and brings data is stored. An empty list is written
        // too, but LoadCachedLocationList rejects it, so the next call asks the service again.
        if (reply is { Success: true, Data: { } locations })
            await CacheLocationList(locations);
        // For a refusal this is whatever data came with it, so callers have to expect null.
        return reply.Data;
    }

    public Task<LocationBackendData?> GetBackendLocation(long cityId, bool includeLandmarks, bool includeLocals, bool includeJobs, bool includeSouvenirs) =>
        Ask<LocationBackendData>("get_location.php",
            [Locale, Field("location_id", cityId), .. Parts(includeLandmarks, includeLocals, includeJobs, includeSouvenirs), Dev]);

    /// <summary>
    /// Goes through Find and so waits while the service is silent, where the other requests for a
    /// single purpose give up through Ask.
    /// </summary>
    public Task<List<CityConfigData>?> GetCityConfigs(WendlowLocales locale) => Find<List<CityConfigData>>("get_locations.php", In(locale));

    public Task<List<LocationOptionBackendData>?> GetBackendLocationOptions(long locationId) =>
        Ask<List<LocationOptionBackendData>>("get_location_options.php", Field("location_id", locationId));

    /// <summary>
    /// The same endpoint as for a single city; leaving out location_id is what asks for all of
    /// them.
    /// </summary>
    public Task<List<LocationOptionBackendData>?> GetAllBackendLocationOptions() => Ask<List<LocationOptionBackendData>>("get_location_options.php");

    public Task<List<LocationOptionBackendData>?> GetAllWorldmapLocationOptions() => Ask<List<LocationOptionBackendData>>("get_worldmap_options.php");

    public Task<List<LocationBackdropBackendData>?> GetLocationBackdrops(long locationId) =>
        Ask<List<LocationBackdropBackendData>>("get_location_backdrops.php", Field("location_id", locationId));

    public Task<List<SightsConfigData>?> GetSightsConfigs(WendlowLocales locale, int cityId) =>
        Ask<List<SightsConfigData>>("get_city_sights.php", In(locale), Field("location_id", cityId));

    public Task<List<SouvenirConfigData>?> GetSouvenirConfigs(WendlowLocales locale, int cityId) =>
        Ask<List<SouvenirConfigData>>("get_city_items.php", In(locale), Field("location_id", cityId));

    public Task<SouvenirBackendData?> GetSouvenir(long souvenirId) => Ask<SouvenirBackendData>("get_souvenir.php", Locale, Field("souvenir_id", souvenirId));

    /// <summary>
    /// A sight is a landmark to the service, hence the other name of the field.
    /// </summary>
    public Task<List<string>?> GetSightIntroTexts(long sightId) => Ask<List<string>>("get_landmark_intro_texts.php", Locale, Field("landmark_id", sightId));

    /// Only the texts of the answer are sure to be filled.
    public Task<LocalBackendData?> GetLocalHelpTexts(long localId) => Ask<LocalBackendData>("get_local_info_solution.php", Locale, Field("local_id", localId));

    /// <summary>
    /// Four flags in a row are easily swapped without the compiler noticing. Callers pass jobs
    /// before souvenirs, though the fields are listed the other way round.
    /// </summary>
    static (string, string)[] Parts(bool landmarks, bool locals, bool jobs, bool souvenirs) =>
        [Flag("include_landmarks", landmarks), Flag("include_locals", locals), Flag("include_souvenirs", souvenirs), Flag("include_jobs", jobs)];
}
