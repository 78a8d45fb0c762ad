namespace LiveOps;

/// A store of balances that has to know when events come and go.
public interface IEventTransactor
{
    void SetFeatureAvailable(IFeature feature, IFeatureContent featureContent, bool available);
}
