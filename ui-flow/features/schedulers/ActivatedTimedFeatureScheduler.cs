using Newtonsoft.Json;

namespace Vistrel;

/// Begins features as soon as they may, and ends them when their time is over. Its owner remembers when and how often they began, so a run survives a restart.
public sealed class ActivatedTimedFeatureScheduler : FeatureScheduler<IDateTimeActivatedFeature>
{
    Func<string, (DateTime Time, int Count)> _getActivatedInfo = _ => default;
    Action<string, DateTime, int>? _setActivatedInfo;
    Action<IFeature, bool>? _onFeatureActiveStateChanged;

    public ActivatedTimedFeatureScheduler() : base([])
    {
    }

    public ActivatedTimedFeatureScheduler(
        List<IDateTimeActivatedFeature> features, Func<string, (DateTime Time, int Count)> getActivatedInfo, Action<string, DateTime, int>? setActivatedInfo)
        : base(features) => SetActivatedTime(getActivatedInfo, setActivatedInfo);

    [JsonProperty("_features", ItemConverterType = typeof(MultitypeConverter<IDateTimeActivatedFeature>),
        ObjectCreationHandling = ObjectCreationHandling.Replace)]
    List<IDateTimeActivatedFeature> Stored { get => Features; set => Hold(value); }

    public override void AddFeature(IFeature feature)
    {
        base.AddFeature(feature);
        ((IDateTimeActivatedFeature)feature).SetActivatedTime(_getActivatedInfo);
    }

    public void SetActivatedTime(Func<string, (DateTime Time, int Count)> getActivatedTime, Action<string, DateTime, int>? setActivatedTime)
    {
        _getActivatedInfo = getActivatedTime;
        _setActivatedInfo = setActivatedTime;
        foreach (var feature in Features)
            feature.SetActivatedTime(getActivatedTime);
    }

    /// Hears of runs that begin and end, but not of one that merely goes on after a restart.
    public void SetOnFeatureActiveStateChanged(Action<IFeature, bool>? listener) => _onFeatureActiveStateChanged = listener;

    public void Update(DateTime now) => UpdateEach((Scheduler: this, Now: now), static (feature, it) => it.Scheduler.Update(feature, it.Now));

    /// The run is over now, and its rest begins.
    public void ForceEndTime(IFeature feature, DateTime now)
    {
        if (feature is not IDateTimeActivatedFeature running || !IsAvailable(running))
            return;
        var last = _getActivatedInfo(running.TypeName);
        var backdated = now - running.Duration;
        var periodStart = running.TimedFeature!.PeriodAt(now).Start;
        if (backdated < periodStart && last.Time >= periodStart)
            _setActivatedInfo?.Invoke(ActivationMemory.PeriodKey(running.TypeName), periodStart, last.Count);
        _setActivatedInfo?.Invoke(running.TypeName, backdated, last.Count);
        SetRunning(running, false);
    }

    void Update(IDateTimeActivatedFeature feature, DateTime now)
    {
        if (!feature.GetConditionsEvaluation() || feature.TimedFeature is not { } calendar || !IsSwitchedOn(calendar) || !calendar.IsActive(now))
        {
            SetRunning(feature, false);
            return;
        }
        var period = calendar.PeriodAt(now);
        if (EnterPeriod(feature, period.Start))
            SetRunning(feature, false);

        var last = _getActivatedInfo(feature.TypeName);
        var used = _getActivatedInfo.CountSince(feature.TypeName, period.Start);
        var end = last.Time + feature.Duration;
        // A feature that has begun as often as it may waits for a new period, and then begins at once.
        var mayActivate = feature.MaxActivations >= 1 && last.Count >= feature.MaxActivations ? used == 0 : end + feature.Cooldown < now;
        if (mayActivate && !IsAvailable(feature))
        {
            _setActivatedInfo?.Invoke(feature.TypeName, now, used + 1);
            SetRunning(feature, true);
        }
        else if (end < now)
            SetRunning(feature, false);
        else if (now > last.Time && now > period.Start && now < period.End && now < end)
            SetAvailable(feature, true);
    }

    void SetRunning(IDateTimeActivatedFeature feature, bool running)
    {
        if (SetAvailable(feature, running))
            Guard.CallAll(_onFeatureActiveStateChanged, feature, running);
    }
}
