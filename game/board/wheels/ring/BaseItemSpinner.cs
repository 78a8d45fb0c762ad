namespace Wendlow;

/// A wheel of prizes, as its screen works it. Speeds are degrees a second, to the left.
public abstract class BaseItemSpinner : Node2D
{
    public abstract ItemViewPool<EconomyItemView>? ItemViewPool { get; }

    /// One sector for each, clockwise from the top.
    public abstract void Init(IReadOnlyList<IEconomyItem> items);

    public abstract void SetSpeed(float speed);

    public abstract void SetTargetSpeed(float speed);

    /// Ends when the wheel is at rest, with that item under the pointer.
    public abstract Task SpinToPosition(int targetSegment, float duration);
}
