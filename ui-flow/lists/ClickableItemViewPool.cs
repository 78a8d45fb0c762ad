/*
 * Keeps one click slot for the whole pool instead of one per view, while making, hiding and
 * reusing views stays with `ItemViewPool`.
 */
namespace Vistrel;

/// A list of views of one kind that can be tapped.
public class ClickableItemViewPool<TClickableItemView> : ItemViewPool<TClickableItemView>, IClickableItemViewPool<TClickableItemView>
    where TClickableItemView : Node, IClickableItemView
{
    readonly ClickSlot<TClickableItemView> _onItemViewClicked = new();

    public ClickableItemViewPool()
    {
    }

    public ClickableItemViewPool(Node container, Func<TClickableItemView> prefab) : base(container, prefab)
    {
    }

    /// <summary>
    /// A reference to the slot's delegate, null until a handler is set.
    /// </summary>
    public virtual ref Action<TClickableItemView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    private protected override ClickSlot<TClickableItemView> Clicks => _onItemViewClicked;
}
