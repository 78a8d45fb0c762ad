using Newtonsoft.Json;

namespace Wendlow;

/// Events that have ended, and those that the player has not heard of yet.
partial class AutoPopupManager
{
    public const string SeenActiveEventIdsKey = "AutoPopupManager_SeenActiveEventIds";

    const string SeenCompletedEventIdsKey = "AutoPopupManager_SeenCompletedEventIds";

    public static List<long> LoadSeenActiveEventIds() => LoadIds(SeenActiveEventIdsKey);

    public static void SaveSeenActiveEventIds(List<long>? ids) => SaveIds(SeenActiveEventIdsKey, ids ?? []);

    /// What cannot be read is an empty list.
    static List<long> LoadIds(string key)
    {
        try
        {
            return JsonConvert.DeserializeObject<List<long>>(Preferences.Player.Text(key) ?? "") ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    static void SaveIds(string key, List<long> ids) => Preferences.Player.Set(key, JsonConvert.SerializeObject(ids));

    /// The screen collects the result when it pays it. Without an answer from the service it stays queued, and comes again later.
    async Task ShowEventResults(FlowStack stack, CancellationToken token)
    {
        foreach (var content in _settings.EventFeatureController.GetQueuedCollectFeatures())
        {
            if (content is BaseGameEvent { IsUnlocked: false })
                continue;
            if (!HasRoom)
                return;
            token.ThrowIfCancellationRequested();
            try
            {
                content.InitCollect();
                await Open(stack, content.GetCollectViewController());
                // The end of a season pays nothing, and has only to be seen.
                if (content is IPassContent)
                    content.Collect();
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Error($"The result of {content} could not be shown.", e);
            }
        }
    }

    async Task ShowFinishedRaces(FlowStack stack, IEnumerable<Task>? tasks)
    {
        var finished = LoadRunningIds(SeenCompletedEventIdsKey);
        foreach (var (feature, gameEvent, content) in OpenEvents())
        {
            if (!gameEvent.IsJoined() || content is not IPVPEventContent || !content.Completed(feature) || finished.Contains(gameEvent.Id))
                continue;
            await ShowEvent(stack, feature, content, tasks);
            // Its popup ends a race, and the next one of the period has the same id.
            if (content is not RaceGameEvent)
                finished.Add(gameEvent.Id);
            SaveIds(SeenCompletedEventIdsKey, finished);
        }
    }

    /// The first that she has not heard of yet.
    async Task ShowNewEvent(FlowStack stack, IEnumerable<Task>? tasks)
    {
        var seen = LoadRunningIds(SeenActiveEventIdsKey);
        foreach (var (feature, gameEvent, content) in OpenEvents())
            if (!gameEvent.IsJoined() && !seen.Contains(gameEvent.Id) && await ShowEvent(stack, feature, content, tasks))
            {
                SaveSeenActiveEventIds([.. seen, gameEvent.Id]);
                return;
            }
    }

    IEnumerable<(FeatureContentTuple Feature, GameEvent GameEvent, IEventContent Content)> OpenEvents()
    {
        foreach (var feature in _settings.EventFeatureController.GetActiveFeatures())
            if (feature.GetGameEvent() is { } gameEvent && feature.FeatureContent is IEventContent { IsUnlocked: true } content)
                yield return (feature, gameEvent, content);
    }

    /// Those of events that are over are forgotten.
    List<long> LoadRunningIds(string key)
    {
        var ids = LoadIds(key);
        var running = _settings.EventFeatureController.GetActiveFeatures().Select(feature => feature.GetGameEvent()?.Id).ToHashSet();
        if (ids.RemoveAll(id => !running.Contains(id)) > 0)
            SaveIds(key, ids);
        return ids;
    }

    /// False when the event has no popup that comes by itself.
    async Task<bool> ShowEvent(FlowStack stack, FeatureContentTuple feature, IEventContent content, IEnumerable<Task>? tasks)
    {
        if (content.GetViewController() is not (IPVPGameEventPopupController popup and IViewController screen))
            return false;
        popup.Init(feature);
        await Task.WhenAll(tasks ?? []).Quiet();
        await Open(stack, screen);
        return true;
    }
}
