namespace Wendlow;

/// For screens that listen to the rows of a ranking.
public static class RankingRows
{
    /// Those in view, and the pinned one.
    public static IEnumerable<TRow> AllRows<TRow, TData>(this ScrollerViewPool<TRow, TData> list) where TRow : ScrollerCellView<TData> =>
        list.StickyCellView is { } pinned ? list.CellViews.Append(pinned) : list.CellViews;

    /// Ends when the list shows rows whose buttons nobody listens to yet, or fewer rows. A row that shows somebody else is still the same row.
    /// As an action that does nothing it lets a screen begin anew, with the buttons of the new rows.
    public static Task RowsChanged<TRow, TData>(this ScrollerViewPool<TRow, TData> list, CancellationToken token) where TRow : ScrollerCellView<TData>
    {
        var known = list.AllRows().ToHashSet();
        return Game.Until(() => !known.SetEquals(list.AllRows()), token).Quiet();
    }
}
