namespace LiveOps;

/// Beginnings and ends: a content hears of each exactly once, however often the game was closed in between.
partial class EventFeatureController
{
    FeatureActivations _activations = null!;
    IGameEventTrackingListener? _gameEventTrackingListener;
    IReadOnlyList<IEventTransactor> _eventCurrencyTransactors = [];
    Action<FeatureContentTuple, bool>? _onFeatureAvailableChanged;
    int _announcing;

    /// One more listener; `Init` drops them all.
    public void SetOnFeatureAvailableChanged(Action<FeatureContentTuple, bool> callback) => _onFeatureAvailableChanged += callback;

    /// Ends the periods that ran out while the game was closed, or were completed or locked.
    public void CheckInactiveFeatures()
    {
        if (_eventFeatureScheduler == null)
            return;
        UpdateSchedulers();
        var running = Running.Select(feature => feature.TypeName).ToHashSet();
        foreach (var name in _activations.Names.Where(name => _featureContentMap.ContainsKey(name) && !running.Contains(name)))
            OnFeatureAvailableChanged(new DummyFeature(name, false), false);
    }

    public void OnFeatureAvailableChanged(IFeature feature, bool available)
    {
        var content = _featureContentMap[feature.TypeName];
        _announcing++;
        try
        {
            var start = _activations.StartOf(feature.TypeName);
            if (start is { } remembered && !(available && GoesOn(feature, remembered)))
            {
                EndPeriod(feature, remembered);
                if (available)
                {
                    PassOver(feature, content, remembered);
                    start = null;
                }
            }
            if (available && start == null)
                BeginPeriod(feature);
            Announce(feature, content, available, start);
        }
        finally
        {
            _announcing--;
        }
    }

    bool GoesOn(IFeature feature, long start) => feature is not IPeriodConfig period || period.StartTime(_getNow()).ToUnixTimestamp() == start;

    void BeginPeriod(IFeature feature)
    {
        var now = _getNow();
        _activations.Begin(feature.TypeName, StartOf(feature, now));
        ReportStarted(feature, now);
    }

    static DateTime StartOf(IFeature feature, DateTime now) =>
        (feature as IPeriodConfig)?.StartTime(now) ?? DateTime.UnixEpoch.AddSeconds(now.ToUnixTimestamp());

    void ReportStarted(IFeature feature, DateTime now) => Guard.Call(() =>
        _gameEventTrackingListener?.LogGameEventStarted(feature, StartOf(feature, now), (feature as IPeriodConfig)?.EndTime(now) ?? DateTime.MinValue));

    void EndPeriod(IFeature feature, long start)
    {
        _activations.End(feature.TypeName);
        if (FeatureActivations.DateOf(start) is { } then)
            Guard.Call(() => _gameEventTrackingListener?.LogGameEventEnded(feature, then, (feature as IPeriodConfig)?.EndTime(then) ?? _getNow()));
    }

    /// The next period runs already, so the listeners need not hear that the old one is over. Analytics are told twice of the new
    /// one: here that it has taken over, and in `BeginPeriod` that it has begun.
    void PassOver(IFeature feature, IFeatureContent content, long start)
    {
        if (FeatureActivations.DateOf(start) == null)
            return;
        ReportStarted(feature, _getNow());
        if (content is IActivatedFeatureContent activated)
            Guard.Call(() => activated.Deactivate(start));
    }

    /// The points are bound to their event before the content fetches its standings. `start` is that of a period which ran until now.
    void Announce(IFeature feature, IFeatureContent content, bool available, long? start)
    {
        Guard.CallAll(_onFeatureAvailableChanged, new FeatureContentTuple(feature, content), available);
        foreach (var transactor in _eventCurrencyTransactors)
            Guard.Call(() => transactor.SetFeatureAvailable(feature, content, available));
        if (content is not IActivatedFeatureContent activated)
            return;
        if (available && start == null)
        {
            Guard.Call(() => activated.Activate(feature));
            MarkOfferUnseen(content.TypeName);
        }
        else if (!available && start is { } ended)
            Guard.Call(() => activated.Deactivate(ended));
        Guard.Call(available ? () => activated.StartSession(feature) : () => activated.EndSession(feature));
    }
}
