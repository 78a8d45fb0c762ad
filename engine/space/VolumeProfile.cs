namespace Engine;

/// What a scene wants done to its picture once it is drawn. Cameras keep it up to date, but `SceneRenderer` draws all sharp and without any glow.
public sealed class VolumeProfile
{
    /// None where everything is always sharp.
    public DepthOfField? DepthOfField { get; init; }

    /// Bright things glow; null where they never do.
    public bool? Bloom { get; set; }
}

/// How what lies out of focus is blurred.
public sealed class DepthOfField
{
    public DepthOfFieldMode Mode { get; set; }
    public bool Active { get; set; }
    public float FocusDistance { get; set; }
    public float FocalLength { get; set; }

    /// Where the cheap blur begins, and where it is complete.
    public float GaussianStart { get; set; }
    public float GaussianEnd { get; set; }
}

public enum DepthOfFieldMode
{
    Off,
    Gaussian,
    Bokeh,
}
