namespace Tallymar;

/// The handful of pictures that stands for an amount.
public sealed class FragmentCloud : Node2D
{
    readonly ItemViewPool<MoveBetweenTargets> _pool;

    public FragmentCloud()
    {
        Anchor = Anchor.Center;
        _pool = new(this, () => new() { Anchor = Anchor.Center, Children = [new Image { DieCut = true, Solid = false }] });
    }

    public float FragmentSize { get; set; } = 110;

    public IReadOnlyList<MoveBetweenTargets> Items => _pool.GetItemViews();

    /// Lays out a picture for each unit, as far as the limits allow, all in the middle.
    public void Lay(long amount, int minimum, int maximum, Picture? icon)
    {
        foreach (var fragment in _pool.GetItemViews(amount < minimum ? minimum : (int)Math.Min(amount, maximum)))
        {
            fragment.Find<Image>()!.Picture = icon;
            fragment.Reset();
            fragment.Size = new(FragmentSize);
            fragment.Offset = default;
        }
    }

    /// Sends each to a point of its own, at most so many canvas units from the middle.
    public void Burst(float distance, IMoveTweener tweener, float duration)
    {
        LayoutNow();
        foreach (var fragment in Items)
            fragment.Tween(new CombinedTarget(new TransformTarget(this), new GaussianSpreadTarget(0, distance / Canvas.PerWorldUnit)), tweener, duration);
    }
}
