namespace Engine;

/// What a scene wants done to its picture once it is drawn.
public sealed class VolumeProfile
{
    /// None where everything is always sharp.
    public DepthOfField? DepthOfField { get; init; }
}

/// How what lies out of focus is blurred.
public sealed class DepthOfField
{
    public DepthOfFieldMode Mode { get; set; }
}

public enum DepthOfFieldMode
{
    Off,
    Gaussian,
    Bokeh,
}
