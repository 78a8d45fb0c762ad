namespace Vistrel;

/// A view that shows one item of a list. A view that is used again gets another item.
public interface IItemView<TItem>
{
    void Init(TItem item);

    /// Null before the first `Init`.
    TItem? GetItem();
}
