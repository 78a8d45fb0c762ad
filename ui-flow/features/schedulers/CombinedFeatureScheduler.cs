namespace Vistrel;

/// Several schedulers as one. A feature goes to the first that can take it.
public sealed class CombinedFeatureScheduler(IReadOnlyList<IFeatureScheduler> featureSchedulers) : IFeatureScheduler
{
    public CombinedFeatureScheduler(IEnumerable<IFeature> features, IReadOnlyList<IFeatureScheduler> featureSchedulers) : this(featureSchedulers)
    {
        foreach (var feature in features)
            AddFeature(feature);
    }

    public void AddFeature(IFeature feature) => SchedulerOf(feature)?.AddFeature(feature);

    public IEnumerable<IFeature> GetAllFeatures() => featureSchedulers.SelectMany(scheduler => scheduler.GetAllFeatures());

    public IEnumerable<IFeature> GetActiveFeatures() => featureSchedulers.SelectMany(scheduler => scheduler.GetActiveFeatures());

    public void SetOnFeatureAvailableChanged(Action<IFeature, bool>? onFeatureAvailableChanged)
    {
        foreach (var scheduler in featureSchedulers)
            scheduler.SetOnFeatureAvailableChanged(onFeatureAvailableChanged);
    }

    public bool CanScheduleFeature(IFeature feature) => SchedulerOf(feature) != null;

    IFeatureScheduler? SchedulerOf(IFeature feature) => featureSchedulers.FirstOrDefault(scheduler => scheduler.CanScheduleFeature(feature));
}
