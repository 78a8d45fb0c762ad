/*
 * Wraps another scheduler and filters what it reports for one player. Queries pass through to the
 * wrapped scheduler, and its running features are then checked against the player's completed
 * events and owned items. Changes come the other way: the constructor hooks into the wrapped
 * scheduler's callback, and each change is handed on to the one listener set here, with completed
 * events turned into unavailable ones.
 */
namespace LiveOps;

/// Another scheduler, without the events that the player has completed or not unlocked yet.
public sealed class EventFeatureScheduler : IFeatureScheduler
{
    readonly IFeatureScheduler _featureScheduler;
    readonly Economy _economy;
    readonly Func<DateTime> _getNow;
    readonly HashSet<string> _unknownItems = [];
    Action<IFeature, bool>? _onFeatureAvailableChanged;

    public EventFeatureScheduler(IFeatureScheduler featureScheduler, Economy economy, Func<DateTime> getNow)
    {
        _featureScheduler = featureScheduler;
        _economy = economy;
        _getNow = getNow;
        featureScheduler.SetOnFeatureAvailableChanged(OnFeatureAvailableChanged);
    }

    public void AddFeature(IFeature feature) => _featureScheduler.AddFeature(feature);

    public IEnumerable<IFeature> GetAllFeatures() => _featureScheduler.GetAllFeatures();

    /// <summary>
    /// The filter is lazy, so completion and ownership are read when the result is walked, not when
    /// this is called.
    /// </summary>
    public IEnumerable<IFeature> GetActiveFeatures() => _featureScheduler.GetActiveFeatures().Where(feature => IsEventActive(feature) && IsUnlocked(feature));

    public void SetOnFeatureAvailableChanged(Action<IFeature, bool>? onFeatureAvailableChanged) => _onFeatureAvailableChanged = onFeatureAvailableChanged;

    public bool CanScheduleFeature(IFeature feature) => _featureScheduler.CanScheduleFeature(feature);

    /// An item that the economy does not know unlocks nothing.
    public bool IsUnlocked(IFeature feature)
    {
        // A feature that names no item, or an empty one, counts as unlocked.
        if (feature is not IUnlockableFeature { UnlockItemType: { Length: > 0 } item })
            return true;
        var factory = _economy.GetFactory(item);
        // `Add` is true only the first time, so repeated queries log each unknown item once.
        if (factory == null && _unknownItems.Add(item))
            Log.Error($"{feature.TypeName} stays locked: there is no item type {item}.");
        return _economy.AmountOf(factory) > 0;
    }

    /// <summary>
    /// Without user data or an entry for this id the comparison is with null, so the event counts
    /// as active.
    /// </summary>
    public bool IsEventActive(IFeature feature) => EventsManager.EventsUserData?.GetEventData(GetEventId(feature))?.IsCompleted != true;

    /// <summary>
    /// A timed id includes the start hour of the current period, so completing one period does not
    /// hide a later one that starts in another hour.
    /// </summary>
    public long GetEventId(IFeature feature) => feature is ITimedFeature timed ? timed.GetId(_getNow()) : feature.TypeName.GetSHA256HashCode();

    /// One that is still locked is announced too, and `CheckInactiveFeatures` ends it.
    public void OnFeatureAvailableChanged(IFeature feature, bool available) => _onFeatureAvailableChanged?.Invoke(feature, available && IsEventActive(feature));
}
