namespace Tallymar;

/// Moves a slider to the share.
public sealed class SliderSetProgress(Slider? slider) : ISetProgress
{
    public void SetProgress(float t) => slider?.Value = t;
}
