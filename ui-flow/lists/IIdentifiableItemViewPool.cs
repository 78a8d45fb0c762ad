namespace Vistrel;

/// A list that knows which view shows which item.
public interface IIdentifiableItemViewPool<TItemView>
{
    TItemView? GetItemView(int itemId);
}
