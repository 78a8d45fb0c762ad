namespace Vistrel;

/// A feature with what it shows. Its kind is that of the content, so lists choose the view by it.
public readonly record struct FeatureContentTuple(IFeature? Feature, IFeatureContent? FeatureContent) : IFeatureContent
{
    public string? ContentId => FeatureContent?.ContentId;
    public bool IsUnlocked => FeatureContent?.IsUnlocked ?? false;
    public string? TypeName => FeatureContent?.TypeName;

    // Whoever looks things up by name finds nothing under the empty one.
    string IFeatureContent.ContentId => ContentId ?? "";
    string ITypedObject.TypeName => TypeName ?? "";
}
