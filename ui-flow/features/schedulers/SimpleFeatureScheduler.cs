namespace Vistrel;

/// Features without a calendar: they are available as long as they are switched on.
public sealed class SimpleFeatureScheduler(List<IFeature> features) : FeatureScheduler<IFeature>(features)
{
    public SimpleFeatureScheduler() : this([])
    {
    }

    /// As they are now, also between two updates.
    public override IEnumerable<IFeature> GetActiveFeatures() => Features.Where(IsSwitchedOn);

    public void Update() => UpdateEach(this, static (feature, scheduler) => scheduler.SetAvailable(feature, IsSwitchedOn(feature)));
}
