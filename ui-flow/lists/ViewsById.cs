/*
 * Finds views by their item's ID, which is read from the view on adding and again on removal, so
 * the item must be set before and keep its ID.
 */
namespace Vistrel;

sealed class ViewsById<TItem, TView> where TItem : IIdentifiableItem where TView : class, IItemView<TItem>
{
    readonly Dictionary<int, TView> _idToItemView = [];

    public TView? this[int itemId] => _idToItemView.GetValueOrDefault(itemId);

    public void Add(TView view)
    {
        if (view.GetItem() is { } item)
            _idToItemView[item.ID] = view;
    }

    public void Remove(TView view)
    {
        if (view.GetItem() is { } item)
            _idToItemView.Remove(item.ID);
    }
}
