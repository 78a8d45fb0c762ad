namespace Wendlow;

/// A bar of progress, or one for each step. The player cannot drag it.
public sealed class ProgressSlider : Slider
{
    readonly Row _row = new(Gaps.XS) { Align = Align.Stretch };
    readonly ItemViewPool<Bar> _bars;

    public ProgressSlider()
    {
        Enabled = false;
        Solid = false;
        _bars = new(Add(_row), () => new() { Grow = 1, GrowAcross = true });
        Updated += _ => ShowValue();
    }

    /// One bar for each step.
    public bool Segmented { get; init; }

    public SKColor Tone
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    } = Hues.Gold;

    public void Set(float value, float max)
    {
        Max = max;
        Value = value;
        ShowValue();
    }

    void ShowValue() => _bars.SetForEach(Enumerable.Range(0, Segmented ? (int)Max : 1), (step, bar) =>
    {
        bar.Value = Segmented ? Value - step : Share;
        bar.Tone = Tone;
    });
}
