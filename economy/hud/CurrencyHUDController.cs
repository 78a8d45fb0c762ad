namespace Tallymar;

/// The balances over the screens. Each follows its currency, prizes fly there, and a tap leads to where there is more.
public sealed class CurrencyHUDController : FragmentController<CurrencyHUDView>, IPushCloseListeningHUDFragmentController
{
    Economy? _economy;
    IReadOnlyList<string> _visibleCurrencies = [];
    bool _active;
    bool _loaded;

    public IReadOnlyList<ScriptableObjectItemConfig> CurrencyConfigs { get; set; } = [];

    /// Its looks name the screens to which the counters lead.
    public ItemVisualsHandle VisualsHandle { get; set; } = new();

    /// For a counter that leads to a page of the screen below, not to a screen of its own.
    public Func<TabController, Task>? OpenTab { get; set; }

    public RefreshingEconomyItemView? CounterOf(IItemFactory type) =>
        _loaded ? View.CurrencyItemPool.GetItemViews().FirstOrDefault(counter => counter.TypeName == type.TypeName) : null;

    public void Init(Economy economy)
    {
        _economy = economy;
        _active = false;
        _loaded = false;
    }

    public void SetVisibleCurrencies(IEnumerable<IItemFactory>? currencyConfigs)
    {
        _visibleCurrencies = [.. (currencyConfigs ?? []).Select(config => CountedWith(config).TypeName)];
        if (_active && _loaded)
            View.SetVisibleCurrencies(_visibleCurrencies);
    }

    /// Only for now: the next `Activate` shows those again that were named last.
    public void SetAllCurrenciesVisible()
    {
        if (_active && _loaded)
            View.SetAllCurrenciesVisible();
    }

    public override void InitView(CurrencyHUDView view)
    {
        view.Init(_economy!.GetItems(CurrencyConfigs), _economy);
        view.SetVisibleCurrencies(_visibleCurrencies);
        _loaded = true;
    }

    public override Task Activate(CancellationToken token)
    {
        _active = true;
        if (!_loaded)
            return Task.CompletedTask;
        View.SetVisibleCurrencies(_visibleCurrencies);
        if (!token.IsCancellationRequested)
            View.Show(token).Forget();
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token)
    {
        _active = false;
        if (View.IsAlive() && !token.IsCancellationRequested)
            View.Hide(token).Forget();
        return Task.CompletedTask;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(View.CurrencyItemPool.OnItemClickedAsync, row => OpenScreen(stack, row.GetItem()));

    public void OnPush(FlowStack stack, IBaseViewController screen) => Follow(screen);

    public void OnClose(FlowStack stack, IBaseViewController screen)
    {
        if (stack.CurrentViewController is { } top)
            Follow(top);
    }

    /// Some counters also count a second type, which has none of its own.
    IItemFactory CountedWith(IItemFactory type) => CurrencyConfigs.OfType<CappedItemConfig>().FirstOrDefault(it => it.CombinedItemConfig == type) ?? type;

    void Follow(IBaseViewController screen)
    {
        if (_loaded)
            View.SetPlusVisible(screen is IBalancesFilter { LeadsToMore: true });
        if (screen is ICurrencyHUDFilter filter)
            SetVisibleCurrencies(filter.GetActiveCurrencies());
        else if (screen is IAllCurrenciesHUDFilter)
            SetAllCurrenciesVisible();
        else
            SetVisibleCurrencies(null);
    }

    Task OpenScreen(FlowStack stack, IEconomyItem? item)
    {
        var screen = VisualsHandle.GetVisualConfig(item)?.OnClickViewController;
        (screen as IDependentViewController<IEconomyItem>)?.Init(item!);
        return screen switch
        {
            TabController page when OpenTab != null => OpenTab(page),
            IViewController plain => stack.Push(plain),
            IResultViewController<bool> asking => stack.Push(asking),
            IResultViewController<BaseViewController> leading => stack.Push(leading),
            _ => Task.CompletedTask,
        };
    }
}
