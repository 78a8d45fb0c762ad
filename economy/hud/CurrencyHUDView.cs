namespace Tallymar;

/// A row of counters along the upper edge. They come and go one after the other.
public sealed class CurrencyHUDView : View
{
    readonly Row _row = new(Gaps.L) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Gaps.L) };
    IReadOnlyList<string> _visibleCurrencies = [];
    Routine? _leaving;

    public CurrencyHUDView(ItemVisualsHandle visuals)
    {
        // Prizes fly there also from pages that cover everything else.
        Layer = Layers.Balances;
        Children = [new Spread { Children = [_row] }];
        CurrencyItemPool = new(_row, visuals);
    }

    public ClickableMultiTypeItemViewPool<RefreshingEconomyItemView, IEconomyItem> CurrencyItemPool { get; }

    /// Seconds that a counter needs to come or go, and from one counter to the next.
    public float TransitionDuration { get; init; } = 0.3f;
    public float OffsetBetweenItems { get; init; } = 0.03f;

    /// Room for something else in the corner.
    public float Left { init => _row.Offset = new(value, -Gaps.L); }

    public void Init(IEnumerable<IEconomyItem> items, Economy economy) =>
        CurrencyItemPool.SetForEach(items, (item, row) => row.Init(economy, economy.GetFactory(item.TypeName)!));

    public void SetVisibleCurrencies(IEnumerable<string> typeNames)
    {
        _visibleCurrencies = [.. typeNames];
        ShowOnly(_visibleCurrencies);
    }

    public void SetAllCurrenciesVisible() => SetVisibleCurrencies(CurrencyItemPool.GetItemViews().Select(row => row.TypeName));

    /// Over screens that take no taps on the counters, a plus would promise too much.
    public void SetPlusVisible(bool visible)
    {
        foreach (var row in CurrencyItemPool.GetItemViews())
            if (row.Button is { } button)
            {
                button.Active = visible;
                row.Find<Pill>()?.More.Active = visible;
            }
    }

    public override Task Show(CancellationToken token)
    {
        _leaving?.Stop();
        Active = true;
        ShowOnly(_visibleCurrencies);
        return Task.CompletedTask;
    }

    /// A view that is shown again before the last counter has gone stays.
    public override async Task Hide(CancellationToken token)
    {
        _leaving?.Stop();
        ShowOnly([]);
        if (!Shown)
        {
            Active = false;
            return;
        }
        _leaving = Run(async end =>
        {
            await Game.Seconds(CurrencyItemPool.GetItemViews().Count * OffsetBetweenItems + TransitionDuration, end).WaitAsync(token);
            Active = false;
        });
        await _leaving.Ended;
        token.ThrowIfCancellationRequested();
    }

    void ShowOnly(IReadOnlyList<string> typeNames)
    {
        foreach (var (i, row) in CurrencyItemPool.GetItemViews().Index())
            row.SetVisibleState(typeNames.Contains(row.TypeName), i * OffsetBetweenItems);
    }
}
