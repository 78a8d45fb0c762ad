namespace Wendlow;

/// Offers to go on with a run that is lost. Its sections sell; the caller hears of a purchase, and decides what follows.
/// Before each push: `Init`, `SetOnPurchaseResult`, then what is at stake. The callback and the stake hold for one push.
public sealed partial class PlayOnViewController : ManagedViewController<PlayOnView>, IHUDFilter, ICurrencyHUDFilter
{
    readonly List<BaseContainerFragmentViewController> _loadedSections = [];
    List<IEconomyItem>? _productItems;
    Action? _onPurchaseStart;
    Action<IEconomyItem, bool>? _onPurchaseResult, _externalPurchaseResult;
    bool _expanded;

    public PlayOnFlowType FlowType { get; set; }
    public IReadOnlyList<BaseContainerFragmentViewController?> Sections { get; set; } = [];
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    /// The run below has switched the balances off, and she is to see what she pays with.
    public IReadOnlyList<BaseFragmentViewController> ActiveHUDFragments { get; set; } = [];

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => ActiveHUDFragments;

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public bool LeadsToMore => Sections.OfType<PlayOnFragmentController>().Any(section => section.HudController != null);

    /// Of each list the product for a run in which she has gone on so often before; the last one stays. False when a list is empty.
    public bool TryInit(int boughtBefore, params IReadOnlyList<ProductBundleItemConfig>[] lists)
    {
        if (lists.Any(products => products.Count == 0))
            return false;
        Init(lists.Select(products => (products.ElementAtOrDefault(boughtBefore) ?? products[^1]).Create(1)));
        return true;
    }

    public void Init(IEnumerable<IEconomyItem>? productOverrides)
    {
        _eventItems = null;
        _eventAmount = 0;
        _expanded = false;
        _productItems = productOverrides?.ToList();
    }

    /// Without a callback the popup stays open after a purchase.
    public void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback)
    {
        _externalPurchaseResult = callback;
        _onPurchaseResult = callback == null ? null : HandlePurchaseResult;
        _onPurchaseStart = HandlePurchaseStart;
        _loadedSections.ForEach(GivePurchaseCallbacks);
    }

    public override void InitView(PlayOnView view) => ApplyEventItemsToView();

    public override async Task InternalPush(FlowStack stack, PlayOnView view, CancellationToken token)
    {
        _loadedSections.Clear();
        // What the run has paid waits to be shown at its end, but here she has to know what she can spend.
        foreach (var currency in TopBarCurrencies)
            Wallet.Economy.ResumeItemUpdatedCallbacks(currency, withUpdate: true);
        try
        {
            foreach (var section in Sections.OfType<BaseContainerFragmentViewController>())
                await Load(section, stack, view, token);
            await RunActions(actions =>
            {
                foreach (var section in _loadedSections)
                    section.AddActions(stack, this, actions, token);
                actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, OnCloseClicked);
                actions.OnBack(OnCloseClicked);
            });
            await Hide(token);
        }
        finally
        {
            foreach (var section in _loadedSections.ToArray())
                await Guard.Await($"The section {section.Name} could not be unloaded.", () => Unload(section));
            _loadedSections.Clear();
            ResetRuntimeState();
        }
    }

    /// The popup leaves while its sections are still on it, so it has gone by the end of the push.
    protected override Task Hide(CancellationToken token) => View is { Alive: true, Active: true } ? base.Hide(token) : Task.CompletedTask;

    async Task Load(BaseContainerFragmentViewController section, FlowStack stack, PlayOnView view, CancellationToken token)
    {
        section.SetContainer(view.GetViewContainer(section.Name));
        await section.Load(stack, token);
        _loadedSections.Add(section);
        (section as IPlayOnEventCurrencyConsumer)?.BindEventCurrencyView(view.PlayOnEventCurrencyView);
        ApplyContextToSection(section);
        await section.Activate(token);
        (section as BundlesHUDController)?.EnsureCarouselReady();
    }

    /// A section gives back what it has borrowed when it is switched off.
    static async Task Unload(BaseContainerFragmentViewController section)
    {
        await section.Deactivate(default);
        await section.Unload(default);
    }

    /// The first press shows what she would lose, the second one closes, but not as a double click.
    async Task OnCloseClicked()
    {
        if (_expanded)
        {
            Close();
            return;
        }
        _expanded = true;
        View.ExpandedStateChanger.SetStateAnimated(true, View);
        if (_eventAmount > 0)
        {
            PropagateEventItems();
            if (View.PlayOnEventCurrencyView.Shown)
                View.EventExpandedStateChanger.SetStateAnimated(true, View);
        }
        _loadedSections.OfType<PlayOnFragmentController>().FirstOrDefault()?.Expand();
        using var deaf = Flow.HoldBackKey();
        await Game.Seconds(0.5f, Token);
    }

    void HandlePurchaseStart() => View.LoadingContent.Active = true;

    void HandlePurchaseResult(IEconomyItem item, bool success)
    {
        // Whatever else a section sells buys no second chance.
        if (_productItems is { Count: > 0 } offered && offered.All(product => product.TypeName != item.TypeName))
            return;
        _externalPurchaseResult?.Invoke(item, success);
        if (success && !IsClosing)
            CloseSoon().Forget();

        async Task CloseSoon()
        {
            // The purchase that has told of itself here comes to its end first.
            await Game.NextFrame(Token);
            Close();
        }
    }

    void ResetRuntimeState()
    {
        _onPurchaseResult = null;
        _externalPurchaseResult = null;
        _eventItems = null;
        _eventAmount = 0;
        _landmarkState.Clear();
        _jobState.Clear();
    }
}
