namespace Vistrel;

public class ClickableScrollerViewPool<TCellView, TCellData>(Func<TCellView> prefab)
    : ScrollerViewPool<TCellView, TCellData>(prefab), IClickableItemViewPool<TCellView>
    where TCellView : ScrollerCellView<TCellData>, IClickableItemView
{
    readonly ClickSlot<TCellView> _onItemViewClicked = new();

    /// Called whenever a view shows another row.
    public Action<TCellView, TCellData>? OnCellVisible { get; set; }

    public virtual ref Action<TCellView>? OnClickAction() => ref _onItemViewClicked.Clicked;

    public void OnItemClicked(IClickableItemView itemView) => _onItemViewClicked.OnItemClicked(itemView);

    protected override void OnCellVisibleAction(int index, TCellView cell, TCellData data)
    {
        base.OnCellVisibleAction(index, cell, data);
        OnCellVisible?.Invoke(cell, data);
        // A view comes here again and again, but a tap counts once.
        _onItemViewClicked.Unwire(cell);
        _onItemViewClicked.Wire(cell);
    }
}
