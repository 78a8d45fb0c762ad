namespace Wendlow;

/// A team's log, each row as high as its words.
public sealed class TeamLogsScrollerPool() : ScrollerViewPool<TeamLogEntryItemView, TeamLogEntryData>(() => new())
{
    readonly TeamLogLabel _sizeCalculationText = new();

    public BoolStateChanger? HasLogsStateChanger { get; init; }

    public override void SetData(IReadOnlyList<TeamLogEntryData>? cellsData)
    {
        HasLogsStateChanger?.SetState(cellsData is { Count: > 0 });
        base.SetData(cellsData);
    }

    public void ScrollToNewest()
    {
        LayoutNow();
        MeasureRows();
        LayoutNow();
        Position = Vector2.Zero;
    }

    protected override float GetCellViewSize(int dataIndex) => CellsData[dataIndex].GetCellSize(_sizeCalculationText);

    protected override void Arranged()
    {
        MeasureRows();
        base.Arranged();
    }

    /// Rows that were measured for another width would be cut.
    void MeasureRows()
    {
        var width = Area.Width - Padding.Across;
        if (width > 0 && width != _sizeCalculationText.Width)
        {
            _sizeCalculationText.Width = width;
            Reload(ScrollPosition);
        }
    }
}
