namespace Wendlow;

/// The souvenirs of all cities, a row for each.
public sealed class TrailmoorSouvenirScrollerViewPool() : BaseSouvenirScrollerViewPool<SouvenirScrollerCellView, SouvenirRow>(() => new())
{
    /// Fill it before `Init`.
    public List<SouvenirRow> Configs { get; set; } = [];

    protected override Task LoadBatchData(ScrollerBatch<SouvenirRow> batch) => Load(batch, Configs, row => row.Slots);
}
