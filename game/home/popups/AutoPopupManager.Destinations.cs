namespace Wendlow;

/// The results of far places that have closed since the player was there.
partial class AutoPopupManager
{
    /// The service is not asked after every throw whether a place is still open, nor is a result that failed offered that often.
    static readonly TimeSpan DestinationRest = TimeSpan.FromMinutes(5);

    readonly Dictionary<long, DateTime> _destinationsRestUntil = [];

    /// The screen takes the entry out of her document when it pays. The place where she still is waits until she is home.
    async Task ShowDestinationResults(FlowStack stack)
    {
        foreach (var joined in WendlowUserDataManager.GetJoinedStarDestinationEvents().ToArray())
        {
            if (!HasRoom)
                return;
            var now = OlvixApi.AssumedBackendTime;
            if (_settings.Home.GetCurrentSpecialDestination()?.Data.Id == joined.EventID || now < _destinationsRestUntil.GetValueOrDefault(joined.EventID))
                continue;
            _destinationsRestUntil[joined.EventID] = now + DestinationRest;
            if (await WendlowManager.DataManager.GetSpecialDestination(joined.EventID) is not { } place)
                continue;
            if (place.SpecialDestinationOccurrenceId == joined.OccurrenceID)
            {
                if (place.EndTime.ToUtcDateTime() < now + DestinationRest)
                    _destinationsRestUntil[joined.EventID] = place.EndTime.ToUtcDateTime();
                continue;
            }
            place.SpecialDestinationOccurrenceId = joined.OccurrenceID;
            _settings.StarDestinationCollectScreen.Init(place, _settings.Home.CityImageCache);
            await Open(stack, _settings.StarDestinationCollectScreen);
        }
    }
}
