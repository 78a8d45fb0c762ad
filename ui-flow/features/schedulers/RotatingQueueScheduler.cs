using Newtonsoft.Json;

namespace Vistrel;

/// Features that take turns, each for its own time, from the first update on.
public sealed class RotatingQueueScheduler() : FeatureScheduler<ITimeSpanFeature>([])
{
    int _currentIndex;
    DateTime? _startedCurrentFeature;

    [JsonProperty("_featureSchedulers", ItemConverterType = typeof(MultitypeConverter<ITimeSpanFeature>),
        ObjectCreationHandling = ObjectCreationHandling.Replace)]
    List<ITimeSpanFeature> Stored { get => Features; set => Hold(value); }

    public void Update(DateTime now)
    {
        if (Features.Count == 0)
            return;
        _startedCurrentFeature ??= now;
        if (now - _startedCurrentFeature > Features[_currentIndex].Duration)
        {
            SetAvailable(Features[_currentIndex], false);
            _currentIndex = (_currentIndex + 1) % Features.Count;
            _startedCurrentFeature = now;
        }
        SetAvailable(Features[_currentIndex], IsSwitchedOn(Features[_currentIndex]));
    }
}
