namespace Olvix;

/// A hundred numbered rows of which only those in view exist: the smallest use of a viewport pool.
public sealed class TestViewportPool : ScrollView
{
    readonly ViewportItemViewPool<DevMenuLabelItemView, DevMenuItem> _labelItemViewPool;

    public TestViewportPool() => _labelItemViewPool = new(Content, () => new() { Anchor = Anchor.FillTop }) { ScrollRect = this, Inverse = true };

    protected override void Start()
    {
        Scrolled += _labelItemViewPool.SetViewport;
        _labelItemViewPool.Init([.. Enumerable.Range(0, 100).Select(index => new DevMenuLabelItem(() => $"Item {index}"))]);
        _labelItemViewPool.SetViewport();
    }
}
