/*
 * Writes the share unscaled, which suits a slider ranging from 0 to 1.
 */
namespace Tallymar;

public sealed class SliderSetProgress(Slider? slider) : ISetProgress
{
    public void SetProgress(float t) => slider?.Value = t;
}
