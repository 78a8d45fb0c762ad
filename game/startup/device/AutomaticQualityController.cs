namespace Wendlow;

/// One number for how much work goes into the picture of the scene. Nothing but the developer menu changes it.
public sealed class AutomaticQualityController : Node
{
    public VolumeProfile VolumeProfile { get; set; } = new();

    /// From 0 to 1.
    public float Quality { get; set; } = 1;

    /// Sets the kind of depth of field. How fine the picture is goes by `Quality` alone.
    public void SetQuality(float quality)
    {
        if (VolumeProfile.DepthOfField is not { } depthOfField)
            return;
        depthOfField.Mode = quality > 0.8f ? DepthOfFieldMode.Bokeh : quality > 0.6f ? DepthOfFieldMode.Gaussian : DepthOfFieldMode.Off;
        Window.RenderScale = 0.25f + 0.75f * Quality;
    }

    protected override void Update() => SetQuality(Quality);
}
