namespace Vistrel;

/// Tells a list which features run, and when one comes or goes.
public interface IFeatureContentProvider
{
    IEnumerable<FeatureContentTuple> GetFeatureContent();

    void RegisterOnFeatureAvailableChanged(Action<FeatureContentTuple, bool> action);
}
