namespace LiveOps;

/// A transactor that has to know when events come and go.
public interface IEventTransactor
{
    void SetFeatureAvailable(IFeature feature, IFeatureContent featureContent, bool available);
}
