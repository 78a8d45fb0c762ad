namespace Wendlow;

/// A long list of souvenirs. The pictures of a batch are fetched before it shows, so that nothing is missing while the player scrolls.
public abstract class BaseSouvenirScrollerViewPool<TCellView, TCellData> : ScrollerViewPoolBatched<TCellView, TCellData>
    where TCellView : ScrollerCellView<TCellData>
{
    protected BaseSouvenirScrollerViewPool(Func<TCellView> prefab) : base(prefab)
    {
        BatchSize = 10;
        BatchCount = 50;
        LoadOffset = 5;
        Gap = Gaps.M;
        Least = 840;
    }

    protected static async Task Load(ScrollerBatch<TCellData> batch, IEnumerable<TCellData> all, Func<TCellData, IEnumerable<SouvenirItemConfig?>> souvenirsOf)
    {
        var rows = all.Skip(batch.StartIndex).Take(batch.BatchSize).ToList();
        await Task.WhenAll(rows.SelectMany(souvenirsOf).OfType<SouvenirItemConfig>().Select(Preload));
        batch.CellsData = rows;
        batch.Loaded = true;
    }

    /// One picture that fails does not end the list.
    static async Task Preload(SouvenirItemConfig souvenir)
    {
        try
        {
            await souvenir.Visuals.LoadAssets(WendlowManager.TempImageCache, default);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"The picture of {souvenir.TypeName} could not be loaded.", e);
        }
    }
}
