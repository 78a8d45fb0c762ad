using Newtonsoft.Json;

namespace Vistrel;

/// What the schedulers have in common: features of one kind, and those among them that were reported as available.
[JsonObject(MemberSerialization.OptIn)]
public abstract class FeatureScheduler<TFeature> : IFeatureScheduler where TFeature : class, IFeature
{
    readonly List<TFeature> _activeFeatures = [];
    readonly Dictionary<TFeature, DateTime> _periodStarts = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<TFeature> _failed = new(ReferenceEqualityComparer.Instance);
    Action<IFeature, bool>? _onFeatureAvailableChanged;

    private protected FeatureScheduler(List<TFeature> features) => Hold(features);

    private protected List<TFeature> Features { get; private set; } = [];

    public virtual void AddFeature(IFeature feature)
    {
        if (feature is not TFeature fitting)
            throw new ArgumentException($"Feature must be of type {typeof(TFeature).Name}");
        if (feature.IsSound())
            Features.Add(fitting);
    }

    public IEnumerable<IFeature> GetAllFeatures() => Features;

    public virtual IEnumerable<IFeature> GetActiveFeatures() => _activeFeatures;

    public void SetOnFeatureAvailableChanged(Action<IFeature, bool>? onFeatureAvailableChanged) => _onFeatureAvailableChanged = onFeatureAvailableChanged;

    public bool CanScheduleFeature(IFeature feature) => feature is TFeature;

    private protected static bool IsSwitchedOn(IFeature feature) => feature.GetConditionsEvaluation() && feature.IsEnabled;

    /// A list that was read has gaps where it named a kind that this game does not know.
    private protected void Hold(List<TFeature> features)
    {
        features.RemoveAll(feature => feature?.IsSound() != true);
        Features = features;
    }

    /// One feature that fails does not hold up the others. This runs ten times a second, so `update` is handed what it needs and captures nothing.
    private protected void UpdateEach<TState>(TState state, Action<TFeature, TState> update)
    {
        var features = Features;
        for (int i = 0, count = features.Count; i < count; i++)
            try
            {
                update(features[i], state);
            }
            catch (Exception e)
            {
                // Logged once for each feature, or it would fill the log.
                if (_failed.Add(features[i]))
                    Log.Error($"The schedule of {features[i].TypeName} failed.", e);
            }
    }

    private protected bool IsAvailable(TFeature feature) => _activeFeatures.Contains(feature);

    /// Tells the listener; false when that is no news.
    private protected bool SetAvailable(TFeature feature, bool available)
    {
        if (IsAvailable(feature) == available)
            return false;
        if (available)
            _activeFeatures.Add(feature);
        else
            _activeFeatures.Remove(feature);
        Guard.CallAll(_onFeatureAvailableChanged, feature, available);
        return true;
    }

    /// Whether this is another period than at the last update. Perhaps no update has seen the gap between the two: computers sleep.
    private protected bool EnterPeriod(TFeature feature, DateTime start)
    {
        var isAnother = _periodStarts.TryGetValue(feature, out var known) && known != start;
        _periodStarts[feature] = start;
        return isAnother;
    }
}
