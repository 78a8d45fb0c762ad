namespace Vistrel;

/// Content that is told when its period begins and ends, and in every run of the game whether it is available.
public interface IActivatedFeatureContent : IFeatureContent
{
    bool IsActive { get; }

    void Activate(IFeature feature);

    /// The timestamp is the start of the period that has ended, in seconds since 1970.
    void Deactivate(long timestamp);

    /// A session begins after `Activate`, and in each later run that finds the period still going on. It ends when the content is no longer
    /// available; closing the game does not end it.
    void StartSession(IFeature feature);
    void EndSession(IFeature feature);
}
