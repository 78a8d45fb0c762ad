/*
 * Lets a list of several kinds find the view in use for an item ID. The base class reports views
 * through OnItemAdded and OnItemRemoved, which keep the index in step; waiting views are not
 * found.
 */
namespace Vistrel;

public class IdentifiableMultiTypeItemViewPool<TItemViewBase, TIdentifiableTypedItem>
    : MultiTypeItemViewPool<TItemViewBase, TIdentifiableTypedItem>, IIdentifiableItemViewPool<TItemViewBase>
    where TItemViewBase : Node, IItemView<TIdentifiableTypedItem>, ITypedItemView<TIdentifiableTypedItem>
    where TIdentifiableTypedItem : ITypedObject, IIdentifiableItem
{
    readonly ViewsById<TIdentifiableTypedItem, TItemViewBase> _views = new();

    public IdentifiableMultiTypeItemViewPool()
    {
    }

    public IdentifiableMultiTypeItemViewPool(Node container, PrefabSource? prefabSource = null) : base(container, prefabSource)
    {
    }

    public virtual TItemViewBase? GetItemView(int itemId) => _views[itemId];

    /// <summary>
    /// In GetNewItemView this runs after Init, so the view already has its item.
    /// </summary>
    protected override void OnItemAdded(TItemViewBase view) => _views.Add(view);

    protected override void OnItemRemoved(TItemViewBase view) => _views.Remove(view);
}
