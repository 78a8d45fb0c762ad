namespace Vistrel;

/// A list that finds the view of an item by the item's number. Fill it item by item.
public class IdentifiableItemViewPool<TItem, TItemViewBase> : ItemViewPool<TItemViewBase>, IIdentifiableItemViewPool<TItemViewBase>
    where TItem : IIdentifiableItem
    where TItemViewBase : Node, IItemView<TItem>
{
    readonly ViewsById<TItem, TItemViewBase> _views = new();

    public IdentifiableItemViewPool()
    {
    }

    public IdentifiableItemViewPool(Node container, Func<TItemViewBase> prefab) : base(container, prefab)
    {
    }

    public virtual TItemViewBase? GetItemView(int itemId) => _views[itemId];

    public TItemViewBase GetNewItemView(TItem item)
    {
        Initiate();
        // A new view shows its item before the listeners hear of the view.
        Provide(GetItemViews().Count + 1, view => view.Init(item));
        var view = Take();
        view.Init(item);
        OnItemAdded(view);
        return view;
    }

    protected override void OnItemAdded(TItemViewBase view) => _views.Add(view);

    protected override void OnItemRemoved(TItemViewBase view) => _views.Remove(view);
}
