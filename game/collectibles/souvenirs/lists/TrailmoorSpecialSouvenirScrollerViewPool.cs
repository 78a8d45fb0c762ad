namespace Wendlow;

/// Souvenirs that belong to no city.
public sealed class TrailmoorSpecialSouvenirScrollerViewPool() : BaseSouvenirScrollerViewPool<SpecialSouvenirScrollerCellView, SouvenirItemConfig?>(() => new())
{
    /// Fill it before `Init`.
    public List<SouvenirItemConfig> DataList { get; set; } = [];

    protected override Task LoadBatchData(ScrollerBatch<SouvenirItemConfig?> batch) => Load(batch, DataList, souvenir => [souvenir]);
}
