namespace Vistrel;

/// Content that is told when its period begins and ends, and in each run of the game in which it is available.
public interface IActivatedFeatureContent : IFeatureContent
{
    bool IsActive { get; }

    void Activate(IFeature feature);

    /// The timestamp is the start of the period that has ended, in seconds since 1970.
    void Deactivate(long timestamp);

    /// A session begins after `Activate` and in each later run within the period. It ends when the content is no longer available, not when the game closes.
    void StartSession(IFeature feature);
    void EndSession(IFeature feature);
}
