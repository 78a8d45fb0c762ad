namespace LiveOps;

/// Runs events or offers by their schedules, and pairs each with the content of its name. It has no timer: time passes when it is updated or asked.
public sealed partial class EventFeatureController
{
    readonly OrderedDictionary<string, IFeatureContent> _featureContentMap = [];
    TimedFeatureScheduler _timedFeatureScheduler = new();
    ActivatedTimedFeatureScheduler _activatedTimedFeatureScheduler = new();
    SimpleFeatureScheduler _simpleFeatureScheduler = new();
    EventFeatureScheduler? _eventFeatureScheduler;
    Func<DateTime> _getNow = () => OlvixApi.AssumedBackendTime;

    /// What runs from `Init` on. The game leaves it empty, and adds all its features later, through `AddFeatures`.
    public IReadOnlyList<EventLoopItem> EventLoop { get; set; } = [];

    /// All schedules, also of events that are completed or locked.
    public CombinedFeatureScheduler FeatureScheduler { get; private set; } = new([]);

    IEnumerable<IFeature> Running => _eventFeatureScheduler?.GetActiveFeatures() ?? [];

    /// Controllers that share the pages of one player need prefixes of their own.
    public void Init(Economy economy, ISaveData saveData, Func<DateTime> getNow, IReadOnlyList<IEventTransactor> eventTransactors, string activationsPrefix,
        IGameEventTrackingListener? gameEventTrackingListener)
    {
        _gameEventTrackingListener = gameEventTrackingListener;
        _onFeatureAvailableChanged = null;
        _eventCurrencyTransactors = eventTransactors;
        _getNow = getNow;
        _activations = new(saveData, activationsPrefix);
        _timedFeatureScheduler = new();
        _activatedTimedFeatureScheduler = new([], _activations.LastRun, _activations.SetLastRun);
        _simpleFeatureScheduler = new();
        FeatureScheduler = new([_activatedTimedFeatureScheduler, _timedFeatureScheduler, _simpleFeatureScheduler]);
        _featureContentMap.Clear();
        foreach (var item in EventLoop)
        {
            AddContent(item.Event);
            if (item.TimedFeature is ITimedFeature)
                _timedFeatureScheduler.AddFeature(item.TimedFeature);
            if (item.TimedFeature is IDateTimeActivatedFeature)
                _activatedTimedFeatureScheduler.AddFeature(item.TimedFeature);
        }
        _eventFeatureScheduler = new(FeatureScheduler, economy, getNow);
        _eventFeatureScheduler.SetOnFeatureAvailableChanged(OnFeatureAvailableChanged);
        UpdateSchedulers();
    }

    /// A schedule without content is left out.
    public void AddFeatures(IEnumerable<IFeature> features, IEnumerable<IFeatureContent> featureContent)
    {
        foreach (var content in featureContent)
            AddContent(content);
        foreach (var feature in features.Where(feature => _featureContentMap.ContainsKey(feature.TypeName)))
            FeatureScheduler.AddFeature(feature);
    }

    public void Update()
    {
        UpdateSchedulers();
        SchedulePushes();
    }

    /// The listeners hear of everything that runs, whether that is news or not.
    public void UpdateAndTrigger()
    {
        foreach (var tuple in GetActiveFeatures())
            Guard.CallAll(_onFeatureAvailableChanged, tuple, true);
    }

    /// Only a feature that began on demand can end early.
    public void TryForceEnd(string contentId)
    {
        foreach (var tuple in GetActiveFeatures().Where(tuple => tuple.ContentId == contentId))
            _activatedTimedFeatureScheduler.ForceEndTime(tuple.Feature!, _getNow());
    }

    public IFeatureContent? GetFeatureContent(string typeName)
    {
        if (!_featureContentMap.TryGetValue(typeName, out var content))
            Log.Warning($"Feature content with type name {typeName} could not be found");
        return content;
    }

    // These three first bring the schedules up to date. The lists belong to the caller, and stay as they are while it awaits something.
    public List<FeatureContentTuple> GetActiveFeatures()
    {
        Update();
        return [.. Running.Select(WithContent).Where(tuple => tuple.IsUnlocked)];
    }

    public List<FeatureContentTuple> GetUnlockedFeatures() => GetAllFeatures().FindAll(tuple => tuple.IsUnlocked);

    public List<FeatureContentTuple> GetAllFeatures()
    {
        Update();
        return [.. FeatureScheduler.GetAllFeatures().Select(WithContent)];
    }

    /// As of the last update. One that does not run comes with a feature that is switched off.
    public FeatureContentTuple GetActiveFeature(string typeName)
    {
        if (Running.FirstOrDefault(feature => feature.TypeName == typeName) is { } running && WithContent(running) is { IsUnlocked: true } tuple)
            return tuple;
        Log.Error("Feature not found, returning dummy feature");
        return WithContent(new DummyFeature(typeName, false));
    }

    /// As of the last update, and whether its content is unlocked or not.
    public bool IsFeatureActive(string typeName) => Running.Any(feature => feature.TypeName == typeName);

    public List<IExpireCollectableFeatureContent> GetQueuedCollectFeatures() =>
        [.. _featureContentMap.Values.OfType<IExpireCollectableFeatureContent>().Where(content => content.IsCollectQueued())];

    public bool HasNewOffers(IEnumerable<FeatureContentTuple> offers) => offers.Any(offer => Preferences.Player.Int(SeenKey(offer.TypeName)) == 0);

    public void MarkOfferSeen(string typeName) => Preferences.Player.Set(SeenKey(typeName), 1);

    public void MarkOfferUnseen(string typeName) => Preferences.Player.Set(SeenKey(typeName), 0);

    static string SeenKey(string? typeName) => typeName + "_SeenOffers";

    void AddContent(IFeatureContent content)
    {
        _featureContentMap[content.ContentId] = content;
        (content as IForceEndFeatureContent)?.SetForceEndListener(TryForceEnd);
    }

    FeatureContentTuple WithContent(IFeature feature) => new(feature, _featureContentMap.GetValueOrDefault(feature.TypeName));

    void UpdateSchedulers()
    {
        // A listener that asks what runs must not begin the next period before all have heard that this one is over.
        if (_announcing > 0)
            return;
        _timedFeatureScheduler.Update(_getNow());
        _activatedTimedFeatureScheduler.Update(_getNow());
        _simpleFeatureScheduler.Update();
    }
}
