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

    static void SaveIds(string key, List<long> ids) => Preferences.Player.Set(key, Json.Write(ids));

    /// The screen collects the result when it pays it. Without an answer from the service it stays queued, and comes again later.
    Task ShowEventResult(FlowStack stack, CancellationToken token) => ShowFirst(_settings.EventFeatureController.GetQueuedCollectFeatures(), async content =>
    {
        if (content is BaseGameEvent { IsUnlocked: false })
            return;
        content.InitCollect();
        await Open(stack, content.GetCollectViewController());
        // The end of a season pays nothing, and has only to be seen.
        if (content is IPassContent)
            content.Collect();
    }, token);

    /// An event that she has won, or lost, before its time is over.
    Task ShowFinishedEvent(FlowStack stack, CancellationToken token)
    {
        var finished = LoadRunningIds(SeenCompletedEventIdsKey);
        return ShowFirstEvent(async (feature, gameEvent, content) =>
        {
            if (!gameEvent.IsJoined() || content is not IPVPEventContent || !content.Completed(feature)
                || finished.Contains(gameEvent.Id) || Rests(gameEvent.Id))
                return;
            LetRest(gameEvent.Id);
            await ShowEvent(stack, feature, content);
            if (content is not RaceGameEvent)
                SaveIds(SeenCompletedEventIdsKey, [.. LoadIds(SeenCompletedEventIdsKey), gameEvent.Id]);
            // The popup of a race settles it if the service answers, and has invited her to the next one, which has the same id.
            else if (!content.Completed(feature))
            {
                _restUntil.Remove(gameEvent.Id);
                RememberInvitation(gameEvent.Id);
            }
        }, token);
    }

    Task ShowNewEvent(FlowStack stack, CancellationToken token)
    {
        var seen = LoadRunningIds(SeenActiveEventIdsKey);
        return ShowFirstEvent(async (feature, gameEvent, content) =>
        {
            if (gameEvent.IsJoined() || seen.Contains(gameEvent.Id))
                return;
            await ShowEvent(stack, feature, content);
            RememberInvitation(gameEvent.Id);
        }, token);
    }

    static void RememberInvitation(long id) => SaveSeenActiveEventIds([.. LoadSeenActiveEventIds().Union([id])]);

    Task ShowFirstEvent(Func<FeatureContentTuple, GameEvent, IEventContent, Task> show, CancellationToken token) => ShowFirst(
        _settings.EventFeatureController.GetActiveFeatures(),
        feature => feature.GetGameEvent() is { } gameEvent && feature.FeatureContent is IEventContent { IsUnlocked: true } content
            ? show(feature, gameEvent, content)
            : Task.CompletedTask,
        token);

    /// The ids of events that are over are forgotten.
    List<long> LoadRunningIds(string key)
    {
        var ids = LoadIds(key);
        var running = _settings.EventFeatureController.GetActiveFeatures().Select(feature => feature.GetGameEvent()?.Id).ToHashSet();
        if (ids.RemoveAll(id => !running.Contains(id)) > 0)
            SaveIds(key, ids);
        return ids;
    }

    /// Some events have no popup that comes by itself.
    async Task ShowEvent(FlowStack stack, FeatureContentTuple feature, IEventContent content)
    {
        if (content.GetViewController() is not (IPVPGameEventPopupController popup and IViewController screen))
            return;
        popup.Init(feature);
        await Open(stack, screen);
    }
}
