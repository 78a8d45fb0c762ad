namespace Wendlow;

/// A section that shows how far she has come on the way to a landmark.
public interface IPlayOnLandmarkSection
{
    void ConfigureLandmark(LandmarkPlayOnSectionData data);
}

/// `TextType` is the key of a text, and `TextValue` what stands in it. `Progress` runs from 0 to 1.
public readonly record struct LandmarkPlayOnSectionData(
    Economy? Economy, SightsItemConfig? SightsItemConfig, float? Progress, string? TextType, string? TextValue)
{
    public bool HasAny => Economy != null || SightsItemConfig != null || Progress != null || !string.IsNullOrEmpty(TextType + TextValue);
}
