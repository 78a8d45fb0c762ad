/*
 * Adds taps to a list of several kinds without wiring views itself: the base class takes the slot
 * from Clicks, registers it with views that join and unregisters it from views that leave
 * undestroyed.
 */
namespace Vistrel;

public class ClickableMultiTypeItemViewPool<TClickableItemView, TTypedItem>
    : MultiTypeItemViewPool<TClickableItemView, TTypedItem>, IClickableItemViewPool<TClickableItemView>
    where TClickableItemView : Node, IItemView<TTypedItem>, ITypedItemView<TTypedItem>, IClickableItemView
    where TTypedItem : ITypedObject
{
    readonly ClickSlot<TClickableItemView> _onItemViewClicked = new();

    public ClickableMultiTypeItemViewPool()
    {
    }

    public ClickableMultiTypeItemViewPool(Node container, PrefabSource? prefabSource = null) : base(container, prefabSource)
    {
    }

    public virtual ref Action<TClickableItemView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    public void OnItemClicked(IClickableItemView itemView) => _onItemViewClicked.OnItemClicked(itemView);

    /// <summary>
    /// Null here would leave the views unwired.
    /// </summary>
    private protected override ClickSlot<TClickableItemView> Clicks => _onItemViewClicked;
}
