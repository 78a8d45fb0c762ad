namespace Vistrel;

/// What a feature shows while it runs.
public interface IFeatureContent : ITypedObject
{
    string ContentId { get; }
    bool IsUnlocked { get; }
}
