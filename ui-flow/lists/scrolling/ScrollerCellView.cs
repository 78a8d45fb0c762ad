namespace Vistrel;

/// A row of a long list. The same view shows one row after the other, so `Init` must set everything.
public abstract class ScrollerCellView<TCellData> : Node2D
{
    public abstract void Init(TCellData data, int index);

    /// The row is the same, but what it tells of may have changed.
    public virtual void RefreshCellView() { }
}
