namespace Vistrel;

/// A stretch of a long list that is fetched at once.
public sealed class ScrollerBatch<TCellData>(int startIndex, int batchSize)
{
    public int StartIndex => startIndex;
    public int BatchSize => batchSize;

    /// The last row, which belongs to it.
    public int EndIndex => startIndex + batchSize - 1;

    /// The rows in their order; fewer than `BatchSize` where the list ends.
    public List<TCellData> CellsData { get; set; } = [];

    public bool Loaded { get; set; }
}
