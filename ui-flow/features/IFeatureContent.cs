namespace Vistrel;

/// What a feature shows while it runs. Its `ContentId` is the type name of that feature.
public interface IFeatureContent : ITypedObject
{
    string ContentId { get; }
    bool IsUnlocked { get; }
}
