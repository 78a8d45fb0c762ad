namespace Vistrel;

/// A very long list whose rows are fetched batch by batch, those in view first, then those that the player moves towards.
public abstract class ScrollerViewPoolBatched<TCellView, TCellData>(Func<TCellView> prefab) : ScrollerViewPool<TCellView, TCellData>(prefab)
    where TCellView : ScrollerCellView<TCellData>
{
    static readonly Func<Node2D> NewPlaceholder = () => new Hollow();

    TCellData[] _rows = [];
    float _lastScrollPosition;
    int _ahead = 1;
    // Counts the lists that were shown: what arrives for an older one is dropped. No `Newest`, since `Init` and its first load both wait for one list.
    int _list;
    bool _initialized;
    bool _loading;

    /// How many rows ahead of the view are fetched.
    public int LoadOffset { get; init; } = 50;
    public int BatchSize { get; init; } = 100;
    public int BatchCount { get; init; } = 10;

    public int MaxSize => BatchSize * BatchCount;

    public IReadOnlyList<ScrollerBatch<TCellData>> Batches { get; private set; } = [];

    /// Shows a new list as soon as its first rows are there. A cancelled wait leaves the list to fill itself.
    public async Task Init(CancellationToken token)
    {
        var list = NextList();
        _rows = new TCellData[MaxSize];
        Batches = [.. Enumerable.Range(0, BatchCount).Select(i => new ScrollerBatch<TCellData>(BatchSize * i, BatchSize))];
        var first = Load(Batches[0]);
        await first.WaitAsync(token).Quiet();
        if (list != _list)
            return;
        _initialized = true;
        SetData(RowsUpTo(Batches[0]));
        UpdateStickyCell();
        LoadWanted();
    }

    public override void Clear()
    {
        NextList();
        base.Clear();
    }

    /// The batch of a row of the list; none for places beyond it.
    public ScrollerBatch<TCellData>? GetBatch(int index) =>
        _initialized && index >= 0 && index < CellsData.Count ? Batches[index / BatchSize] : null;

    /// Does nothing while another batch is on its way: the rows in view are asked for again after it.
    public void LoadBatch(ScrollerBatch<TCellData> batch)
    {
        if (!_loading)
            Load(batch).Forget();
    }

    /// Called whenever rows have arrived: time to pin the player's own. Its copy keeps to its place by itself.
    public virtual void UpdateStickyCell() { }

    /// Fills the batch with its rows, fewer where the list ends.
    protected abstract Task LoadBatchData(ScrollerBatch<TCellData> batch);

    /// What stands in the place of rows that are still on their way.
    protected virtual Node2D? GetPlaceholder(int dataIndex) => Reuse(NewPlaceholder);

    protected override Node2D? GetCellView(int dataIndex)
    {
        var batch = Batches[dataIndex / BatchSize];
        if (batch.Loaded && dataIndex - batch.StartIndex < batch.CellsData.Count)
            return base.GetCellView(dataIndex);
        if (batch.Loaded && _initialized)
            Log.Error("Batch index out of range");
        return GetPlaceholder(dataIndex);
    }

    protected override void OnScrollerScrolled()
    {
        if (ScrollPosition != _lastScrollPosition)
            _ahead = ScrollPosition > _lastScrollPosition ? 1 : -1;
        _lastScrollPosition = ScrollPosition;
        LoadWanted();
    }

    void LoadWanted()
    {
        if (!_initialized || _loading)
            return;
        var ahead = _ahead > 0 ? Last + LoadOffset : First - LoadOffset;
        foreach (var index in (int[])[First, Last, ahead])
            if (GetBatch(index) is { Loaded: false } batch)
            {
                LoadBatch(batch);
                return;
            }
    }

    async Task Load(ScrollerBatch<TCellData> batch)
    {
        var list = _list;
        _loading = true;
        try
        {
            if (!batch.Loaded)
                await LoadBatchData(batch);
        }
        catch (Exception e)
        {
            // The list ends here for now. It asks again when it is opened the next time.
            if (e is not OperationCanceledException)
                Log.Error($"Rows from {batch.StartIndex} on could not be loaded.", e);
            batch.CellsData = [];
        }
        if (list != _list)
            return;
        _loading = false;
        batch.Loaded = true;
        batch.CellsData.Take(BatchSize).ToArray().CopyTo(_rows, batch.StartIndex);
        if (!_initialized)
            return;
        var rows = RowsUpTo(batch);
        if (rows.Count < CellsData.Count)
            Show(rows, ScrollPosition);
        else
            Refresh();
        UpdateStickyCell();
        LoadWanted();
    }

    /// All places of the list, as far as this batch knows its end.
    ArraySegment<TCellData> RowsUpTo(ScrollerBatch<TCellData> batch) =>
        new(_rows, 0, batch.Loaded && batch.CellsData.Count < BatchSize ? batch.StartIndex + batch.CellsData.Count : MaxSize);

    int NextList()
    {
        _initialized = false;
        _loading = false;
        _lastScrollPosition = 0;
        _ahead = 1;
        return ++_list;
    }
}
