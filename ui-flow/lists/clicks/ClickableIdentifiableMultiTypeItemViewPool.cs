/*
 * Combines the lookup of views by item ID with taps, for a list of several kinds. The base class
 * wires each view that joins the list to the slot from Clicks, and the slot calls the listeners
 * behind OnClickAction.
 */
namespace Vistrel;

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

    private protected override ClickSlot<TClickableItemView> Clicks => _onItemViewClicked;

    /// <summary>
    /// Returned by ref, so that += changes the slot's own field.
    /// </summary>
    public virtual ref Action<TClickableItemView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    public void OnItemClicked(IClickableItemView itemView) => _onItemViewClicked.OnItemClicked(itemView);
}
