/*
 * Hands one set of click callbacks to the row views and finds a live row or cell view by row, tier
 * or cell. The stored callbacks reach rows on two paths: at once for those in CellViews, and
 * through OnCellVisibleAction for those that come into view later. A lookup gives null when no
 * live row matches.
 */
namespace Wendlow;

/// The rows of a grouped pass, of which only those in view exist.
public sealed class PassTierScrollerViewPool(Func<PassTierRowCellView> prefab) : ScrollerViewPool<PassTierRowCellView, PassTierRowModel>(prefab)
{
    PassTierRowViewCallbacks _callbacks;

    public float RowHeight => GetCellViewSize(0);

    public void ConfigureCallbacks(PassTierRowViewCallbacks callbacks)
    {
        _callbacks = callbacks;
        ApplyCallbacksToActiveViews();
    }

    public void ApplyCallbacksToActiveViews()
    {
        foreach (var row in CellViews)
            row.Configure(_callbacks);
    }

    public void RefreshActiveStates()
    {
        foreach (var row in CellViews)
            row.RefreshCellView();
    }

    public PassTierRowCellView? GetActiveViewByRowIndex(int rowIndex) => CellViews.FirstOrDefault(row => row.Data?.RowIndex == rowIndex);

    /// <summary>
    /// Cells outside the first group carry -1, so -1 finds the first live row with such a cell, not
    /// a tier.
    /// </summary>
    public PassTierRowCellView? GetActiveViewByTierIndex(int progressIndex) =>
        CellViews.FirstOrDefault(row => row.Data?.Cells?.Any(cell => cell?.ProgressIndex == progressIndex) == true);

    public PassTierGroupView? GetActiveItemView(PassTierCell? cell) => cell == null ? null : GetActiveViewByRowIndex(cell.RowIndex)?.GetItemView(cell);

    protected override void OnCellVisibleAction(int index, PassTierRowCellView cell, PassTierRowModel data)
    {
        cell.Configure(_callbacks);
        base.OnCellVisibleAction(index, cell, data);
    }
}
