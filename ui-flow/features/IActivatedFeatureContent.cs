namespace Vistrel;

/// Content that is told when its period begins and ends, and when a run of the game meets it.
public interface IActivatedFeatureContent : IFeatureContent
{
    bool IsActive { get; }

    void Activate(IFeature feature);

    /// The timestamp is the start of the period that has ended, in seconds since 1970.
    void Deactivate(long timestamp);

    void StartSession(IFeature feature);
    void EndSession(IFeature feature);
}
