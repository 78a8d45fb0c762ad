namespace Tallymar;

/// The balances over the screens. Each follows its currency, prizes fly there, and a tap leads to where there is more.
public sealed class CurrencyHUDController : FragmentController<CurrencyHUDView>, IPushCloseListeningHUDFragmentController
{
    Economy? _economy;
    IReadOnlyCollection<string> _visibleCurrencies = [];
    bool _active;

    /// In the order in which they stand.
    public IReadOnlyList<ScriptableObjectItemConfig> CurrencyConfigs { get; set; } = [];

    /// Its looks make the counters and name the screens to which they lead.
    public ItemVisualsHandle VisualsHandle { get; set; } = new();

    public void Init(Economy economy) => _economy = economy;

    public void SetVisibleCurrencies(IEnumerable<IItemFactory> currencyConfigs)
    {
        _visibleCurrencies = [.. currencyConfigs.Select(config => config.TypeName)];
        if (_active)
            View.SetVisibleCurrencies(_visibleCurrencies);
    }

    public void SetAllCurrenciesVisible() => SetVisibleCurrencies(CurrencyConfigs);

    public override void InitView(CurrencyHUDView view) => view.Init(CurrencyConfigs, _economy!, VisualsHandle);

    public override Task Activate(CancellationToken token)
    {
        _active = true;
        var shown = View.Show(token);
        View.SetVisibleCurrencies(_visibleCurrencies);
        return shown;
    }

    public override Task Deactivate(CancellationToken token)
    {
        _active = false;
        return View.Hide(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(View.CurrencyItemPool.OnItemClickedAsync, row => OpenScreen(stack, row.GetItem()));

    public void OnPush(FlowStack stack, IBaseViewController screen) => Follow(screen);

    public void OnClose(FlowStack stack, IBaseViewController screen)
    {
        if (stack.CurrentViewController is { } top)
            Follow(top);
    }

    void Follow(IBaseViewController screen) => SetVisibleCurrencies(screen switch
    {
        ICurrencyHUDFilter filter => filter.GetActiveCurrencies(),
        IAllCurrenciesHUDFilter => CurrencyConfigs,
        _ => [],
    });

    async Task OpenScreen(FlowStack stack, IEconomyItem? item)
    {
        var screen = VisualsHandle.GetVisualConfig(item)?.OnClickViewController;
        (screen as IDependentViewController<IEconomyItem>)?.Init(item!);
        if (screen is IViewController plain)
            await stack.Push(plain);
        else if (screen is IResultViewController<bool> asking)
            await stack.Push(asking);
    }
}
