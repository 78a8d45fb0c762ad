namespace LiveOps;

/// Reminds the player before an event ends and when the next one begins.
partial class EventFeatureController
{
    const double SecondsBetweenPlans = 30;
    static readonly TimeSpan ShortestNotice = TimeSpan.FromMinutes(1);

    readonly HashSet<string> _withoutReminders = [];
    readonly Dictionary<string, DateTime> _planned = [];
    double? _lastPushSchedule;

    /// Off where the features are no events, and so have nothing to remind of.
    public bool Reminds { get; set; } = true;

    /// A reminder takes the place of the one that was planned before.
    public void SchedulePushes()
    {
        if (!Reminds || !PushManager.Initialized || Game.RealTime - _lastPushSchedule < SecondsBetweenPlans)
            return;
        _lastPushSchedule = Game.RealTime;
        foreach (var feature in _timedFeatureScheduler.GetActiveFeatures().OfType<ITimedFeature>())
            if (WithContent(feature).FeatureContent is IEventContent content && IsOpenToHer(feature, content) && content.GetPushOnEnd())
                Remind(feature, "_END_SOON", feature.EndTime(_getNow()).AddHours(-Math.Abs((double)content.GetPushEndInterval())), content.GetPushEndTerm());
        foreach (var feature in _timedFeatureScheduler.GetAllFeatures().OfType<ITimedFeature>())
        {
            if (WithContent(feature).FeatureContent is not IEventContent content)
            {
                if (_withoutReminders.Add(feature.TypeName))
                    Log.Warning("Feature content is null or not of type IEventContent");
            }
            else if (IsOpenToHer(feature, content) && content.GetPushOnStart() && feature.GetNextStartTime(_getNow()) is { } next)
                Remind(feature, "_START", next, content.GetPushStartTerm());
        }
    }

    static bool IsOpenToHer(IFeature feature, IEventContent content) => content.IsUnlocked && feature.GetConditionsEvaluation();

    /// The device rings by its own clock, which need not agree with the service's.
    void Remind(IFeature feature, string kind, DateTime at, string? term)
    {
        var delay = at - _getNow();
        if (delay <= ShortestNotice || string.IsNullOrEmpty(term) || Terms.OrText(term) is not { Length: > 0 } text)
            return;
        var key = feature.TypeName + kind;
        // It is planned anew at each look, but is news only once.
        if (_planned.GetValueOrDefault(key) != at)
            Log.Info($"Scheduling push for {feature.TypeName} at {at}: {text}");
        _planned[key] = at;
        PushManager.SchedulePush(key, text, DeviceClock.Local + delay);
    }
}
