namespace Vistrel;

/// Holds features and knows which of them are available. It has no clock: its owner updates it.
public interface IFeatureScheduler
{
    /// A schedule that is written wrongly is logged and left out.
    void AddFeature(IFeature feature);

    IEnumerable<IFeature> GetAllFeatures();
    IEnumerable<IFeature> GetActiveFeatures();

    /// The one listener that hears when a feature comes or goes.
    void SetOnFeatureAvailableChanged(Action<IFeature, bool>? onFeatureAvailableChanged);

    bool CanScheduleFeature(IFeature feature);
}
