namespace Vistrel;

/// A list of views of one kind that can be tapped. Its instance listener hears only of the views that are there when it is set.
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

    public virtual ref Action<TClickableItemView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    public void OnItemClicked(IClickableItemView itemView) => _onItemViewClicked.OnItemClicked(itemView);

    protected override void OnInstanceAdded(TClickableItemView view) => _onItemViewClicked.Wire(view);

    protected override void OnInstanceRemoved(TClickableItemView view) => _onItemViewClicked.Unwire(view);
}
