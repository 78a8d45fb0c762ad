/*
 * Adds taps to the list it extends through one click slot that all its views share.
 * `OnInstanceAdded` wires a view to the slot and `OnInstanceRemoved` unwires it, so wiring follows
 * membership in the list, not whether a view is in use.
 */
namespace Vistrel;

/// A list of different views that can be tapped, and found by the number of their item.
public class ClickableIdentifiableMultiTypeItemViewPool<TClickableItemView, TIdentifiableTypedItem>
    : IdentifiableMultiTypeItemViewPool<TClickableItemView, TIdentifiableTypedItem>, IClickableItemViewPool<TClickableItemView>
    where TClickableItemView : Node, IItemView<TIdentifiableTypedItem>, ITypedItemView<TIdentifiableTypedItem>, IClickableItemView
    where TIdentifiableTypedItem : ITypedObject, IIdentifiableItem
{
    readonly ClickSlot<TClickableItemView> _onItemViewClicked = new();

    public ClickableIdentifiableMultiTypeItemViewPool()
    {
    }

    public ClickableIdentifiableMultiTypeItemViewPool(Node container, PrefabSource? prefabSource = null) : base(container, prefabSource)
    {
    }

    /// <summary>
    /// Returned by reference, so callers can use `+=` on the slot's own delegate; a plain
    /// assignment replaces the handlers set before.
    /// </summary>
    public virtual ref Action<TClickableItemView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    protected override void OnInstanceAdded(TClickableItemView view)
    {
        base.OnInstanceAdded(view);
        _onItemViewClicked.Wire(view);
    }

    protected override void OnInstanceRemoved(TClickableItemView view)
    {
        base.OnInstanceRemoved(view);
        // A view may live on after leaving, and its taps should then no longer reach this list.
        _onItemViewClicked.Unwire(view);
    }
}
