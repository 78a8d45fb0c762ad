namespace Vistrel;

/// A long list of which only the rows in view exist. One row, such as the player's own, can stay pinned to the edge behind which it lies.
public class ScrollerViewPool<TCellView, TCellData> : Recycler where TCellView : ScrollerCellView<TCellData>
{
    readonly Dictionary<Func<TCellView>, float> _sizes = [];
    int _stickyCellIndex;

    public ScrollerViewPool(Func<TCellView> prefab)
    {
        Prefab = prefab;
        Count = GetNumberOfCells;
        SizeOf = GetCellViewSize;
        CellOf = GetCellView;
        Scrolled += OnScrollerScrolled;
    }

    /// Makes a new row view. Its size is that of the rows.
    public Func<TCellView> Prefab { get; }

    /// How far from the view's edges the pinned row stops. By default it hangs a little over the lower one, where rows behind it would show through.
    public Edges StickyCellBounds { get; set; } = new(0, 0, 0, -2);

    public TCellView? StickyCellView { get; private set; }

    public IEnumerable<TCellView> CellViews => Cells.OfType<TCellView>();

    protected IReadOnlyList<TCellData> CellsData { get; private set; } = [];

    /// Shows other rows, from the first one on.
    public virtual void SetData(IReadOnlyList<TCellData>? cellsData) => Show(cellsData, 0);

    public IReadOnlyList<TCellData> GetData() => CellsData;

    /// Empties the very list that was given to `SetData`, if it can be changed.
    public virtual void Clear()
    {
        if (CellsData is IList<TCellData> { IsReadOnly: false } given)
            given.Clear();
        SetData([]);
        if (StickyCellView != null)
            StickyCellView.Active = false;
    }

    /// Pins a copy of this row. The place may lie beyond the end of the list.
    public void SetStickyCell(int index, TCellData data)
    {
        StickyCellView ??= Extra.Add(NewStickyCell());
        _stickyCellIndex = index;
        StickyCellView.Init(data, index);
        StickyCellView.Active = true;
        PlaceStickyCell();
    }

    /// Lays the pinned copy over its row, or across the edge behind which that lies. Every frame does so by itself.
    public void PlaceStickyCell()
    {
        if (StickyCellView is not { Active: true } cell)
            return;
        var row = PlaceOf(_stickyCellIndex);
        var wanted = row.Top - ScrollPosition;
        var top = Calc.Clamp(wanted, StickyCellBounds.Top, Area.Height - cell.Measure(row.Width).Y - StickyCellBounds.Bottom);
        cell.Margins = top == wanted ? new(row.Left, 0, Area.Width - row.Right, 0) : new(Padding.Left, 0, Padding.Right, 0);
        cell.Offset = new(0, -top);
    }

    protected virtual int GetNumberOfCells() => CellsData.Count;

    /// The template of a row, for lists with several. A row without one takes no room.
    protected virtual Func<TCellView>? GetPrefab(int dataIndex) => Prefab;

    /// Unless told otherwise, a row is as large as its template.
    protected virtual float GetCellViewSize(int dataIndex)
    {
        if (GetPrefab(dataIndex) is not { } prefab)
            return 0;
        if (_sizes.TryGetValue(prefab, out var size))
            return size;
        var measured = prefab().Measure(Canvas.Width);
        return _sizes[prefab] = Horizontal ? measured.X : measured.Y;
    }

    /// The view of a row that comes into sight.
    protected virtual Node2D? GetCellView(int dataIndex)
    {
        if (GetPrefab(dataIndex) is not { } prefab)
        {
            Log.Error("CellView is null");
            return null;
        }
        var view = Reuse(prefab);
        OnCellVisibleAction(dataIndex, view, CellsData[dataIndex]);
        return view;
    }

    protected virtual void OnCellVisibleAction(int index, TCellView cell, TCellData data) => cell.Init(data, index);

    /// The list has moved, by the player's hand or by itself.
    protected virtual void OnScrollerScrolled() { }

    protected override void Arranged()
    {
        base.Arranged();
        PlaceStickyCell();
    }

    private protected void Show(IReadOnlyList<TCellData>? cellsData, float position)
    {
        CellsData = cellsData ?? [];
        Reload(position);
    }

    TCellView NewStickyCell()
    {
        var cell = Prefab();
        cell.Name = $"{cell.Name} StickyCell";
        cell.Anchor = Anchor.FillTop;
        cell.Margins = new(Padding.Left, 0, Padding.Right, 0);
        return cell;
    }
}
