namespace Wendlow;

/// What belongs to no city: far places, their souvenirs and those of events, and goals for the long run.
public sealed partial class WendlowDataManager
{
    /// The one that is open, the next one, and those that have closed lately.
    public Task<List<SpecialDestinationBackendData>?> GetSpecialDestinations() =>
        Find<List<SpecialDestinationBackendData>>("get_special_destinations.php", Locale, Dev);

    public Task<SpecialDestinationBackendData?> GetSpecialDestination(long id) =>
        Ask<SpecialDestinationBackendData>("get_special_destination.php", Locale, Field("location_id", id));

    public Task<SpecialDestinationBackendData?> GetSpecialDestination(SpecialDestinationBackendData specialDestination) =>
        GetSpecialDestination(specialDestination.Id);

    public Task<List<SouvenirBackendData>?> GetSpecialSouvenirs() => Find<List<SouvenirBackendData>>("get_global_souvenirs_new.php", Locale);

    public Task<List<MilestoneBackendData>?> GetMilestones() => Find<List<MilestoneBackendData>>("get_milestones.php", Locale);
}
