using Newtonsoft.Json;

namespace Vistrel;

/// Features that are available during the periods of their calendar. Each period is reported by itself: the old one ends before the new one begins.
public sealed class TimedFeatureScheduler(List<ITimedFeature> features) : FeatureScheduler<ITimedFeature>(features)
{
    public TimedFeatureScheduler() : this([])
    {
    }

    [JsonProperty("_features", ItemConverterType = typeof(MultitypeConverter<ITimedFeature>), ObjectCreationHandling = ObjectCreationHandling.Replace)]
    List<ITimedFeature> Stored { get => Features; set => Hold(value); }

    public void Update(DateTime now) => UpdateEach((Scheduler: this, Now: now), static (feature, it) => it.Scheduler.Update(feature, it.Now));

    void Update(ITimedFeature feature, DateTime now)
    {
        var isOn = IsSwitchedOn(feature) && feature.IsActive(now);
        if (isOn && EnterPeriod(feature, feature.StartTime(now)))
            SetAvailable(feature, false);
        SetAvailable(feature, isOn);
    }
}
