namespace Wendlow;

/// The results of far places that have closed since the player was there.
partial class AutoPopupManager
{
    /// The screen takes the entry out of her document when it pays. The place where she still is waits until she is home.
    Task ShowDestinationResult(FlowStack stack, CancellationToken token) => ShowFirst(WendlowUserDataManager.GetJoinedStarDestinationEvents(), async joined =>
    {
        if (_settings.Home.GetCurrentSpecialDestination()?.Data.Id == joined.EventID || Rests(joined.EventID))
            return;
        LetRest(joined.EventID);
        if (await WendlowManager.DataManager.GetSpecialDestination(joined.EventID) is not { } place)
            return;
        if (place.SpecialDestinationOccurrenceId == joined.OccurrenceID)
        {
            // It is still open, but may close before the rest is over.
            if (place.EndTime.ToUtcDateTime() is var end && end < _restUntil[joined.EventID])
                _restUntil[joined.EventID] = end;
            return;
        }
        place.SpecialDestinationOccurrenceId = joined.OccurrenceID;
        _settings.StarDestinationCollectScreen.Init(place, _settings.Home.CityImageCache);
        await Open(stack, _settings.StarDestinationCollectScreen);
    }, token);
}
