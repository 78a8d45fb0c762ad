namespace Tallymar;

/// A row of counters along the upper edge. They come and go one after the other.
public sealed class CurrencyHUDView : AnimationView
{
    const float TransitionDuration = 0.3f, OffsetBetweenItems = 0.03f;

    readonly Row _row = new(Gaps.L) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Gaps.L) };
    ItemVisualsHandle? _visualsHandle;

    public CurrencyHUDView()
    {
        // Prizes fly there also from pages that cover everything else.
        Layer = Layers.Balances;
        Children = [_row];
        CurrencyItemPool = new(_row);
        CurrencyItemPool.SetPrefabProvider(item => _visualsHandle?.GetPrefab(item));
    }

    public ClickableMultiTypeItemViewPool<RefreshingEconomyItemView, IEconomyItem> CurrencyItemPool { get; }

    /// Room for something else in the corner.
    public float Left { init => _row.Offset = new(value, -Gaps.L); }

    public void Init(IEnumerable<IItemFactory> currencies, Economy economy, ItemVisualsHandle visualsHandle)
    {
        _visualsHandle = visualsHandle;
        CurrencyItemPool.SetForEach(economy.GetItems(currencies), (item, row) => row.Init(economy, economy.GetFactory(item.TypeName)!));
    }

    public void SetVisibleCurrencies(IReadOnlyCollection<string> typeNames)
    {
        foreach (var (i, row) in CurrencyItemPool.GetItemViews().Index())
            row.SetVisibleState(typeNames.Contains(row.TypeName), i * OffsetBetweenItems);
    }

    public override Task Hide(CancellationToken token)
    {
        SetVisibleCurrencies([]);
        return HideDelayed(CurrencyItemPool.GetItemViews().Count * OffsetBetweenItems + TransitionDuration);
    }
}
