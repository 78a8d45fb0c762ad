namespace Tallymar;

/// A screen that sells: the base of the main shop and of most offers.
public class ShopViewController : ManagedViewController<ShopView>, IHUDFilter, ICurrencyHUDFilter
{
    static readonly PerRun<bool> Active = new(() => false);

    bool _buying;

    /// On while the main shop or the offer of a second chance is open, so that others hold theirs back. Any shop that ends switches it off.
    public static bool ShopActive
    {
        get => Active.Value;
        set => Active.Value = value;
    }

    public BaseViewController? PurchaseSuccessViewController { get; set; }
    public BaseViewController? PurchaseFailedViewController { get; set; }
    public BaseViewController? CannotAffordViewController { get; set; }
    public IBackButtonController? BackButtonController { get; set; }

    /// For offers: the view makes room for the goods, and the shop closes after them.
    public bool CloseAndHideAfterPurchase { get; set; }

    public IReadOnlyList<ScriptableObjectItemConfig> TopBarCurrencies { get; set; } = [];
    public IReadOnlyList<BaseFragmentViewController> ActiveHUDFragments { get; set; } = [];

    /// With it, what lies over the shop can be tapped.
    public HUDController? HudController { get; set; }

    /// What the statistics call the purchases of this screen.
    public string PaymentExtraData { get; set; } = "";

    public override async Task InternalPush(FlowStack stack, ShopView view, CancellationToken token)
    {
        try
        {
            while (!IsClosing)
            {
                using var actions = new ForceableFlowActions(stack.FlowPath, token, customBackButtonAction: CloseByBackKey);
                await AddActions(view, stack, actions, token);
                await actions.OnInvokeAsync();
            }
        }
        finally
        {
            ShopActive = false;
        }
    }

    protected IReadOnlyList<IEconomyItem> ShopItems { get; private set; } = [];
    protected Economy Economy { get; private set; } = null!;
    protected Action<IEconomyItem, bool>? OnPurchaseResult { get; set; }

    protected virtual string Reason => PaymentExtraData;

    /// A sale whose time has run out begins no purchase.
    protected virtual bool IsOver => false;

    public void Init(Economy economy, IReadOnlyList<IEconomyItem> items)
    {
        Economy = economy;
        ShopItems = items;
    }

    /// After every purchase that she could afford, the callback hears what the goods were, and whether she got them.
    public void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback) => OnPurchaseResult = callback;

    public virtual IEnumerable<BaseFragmentViewController> GetActiveFragments() => ActiveHUDFragments;

    public virtual IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public bool LeadsToMore => HudController != null;

    public override void InitView(ShopView view)
    {
        view.Init(ShopItems, Economy);
        BackButtonController?.Init();
    }

    /// Nothing breaks off a purchase that has begun, so the token is not passed on.
    public async Task ProcessShopItemClicked(BaseShopItemView cell, IEconomyItem? item, CancellationToken token)
    {
        if (item is not IProductItem product || IsOver)
            return;
        _buying = true;
        try
        {
            await Busy(PurchaseOf(cell, product.WithChoices()).Run(default), View.CloseButton, [cell, .. View.ShopItemCells.GetItemViews()]);
        }
        finally
        {
            _buying = false;
        }
    }

    protected override Task Show(CancellationToken token)
    {
        BackButtonController?.Show();
        return base.Show(token);
    }

    protected override Task Hide(CancellationToken token)
    {
        BackButtonController?.Hide();
        return base.Hide(token);
    }

    protected virtual Task AddActions(ShopView view, FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        if (BackButtonController is { } back)
            actions.Add(new FlowAction(back.WaitForClickBack, Close));
        if (view.CloseButton is { } close)
            actions.Add(ActionNames.Close, close.OnClickAsync, Close);
        HudController?.AddActions(stack, this, actions, token);
        foreach (var content in view.ShopItemCells.GetItemViews().SelectMany(cell => cell.Contents).OfType<EconomyItemViewClickable>())
        {
            content.UnregisterCallback();
            content.RegisterCallback(_ =>
            {
                // A choice must not change once the price is being taken.
                if (!_buying)
                    content.ClickAction(stack, token).Forget();
            });
        }
        AddShopItemAction(view, actions, token);
        return Task.CompletedTask;
    }

    protected virtual void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(view.ShopItemCells.OnItemClickedAsync, cell => OnCellClicked(cell, token));

    /// Holds the counters back until `EndPurchase`, so whoever overrides one of the two calls the base's.
    protected virtual void BeginPurchase(BaseShopItemView cell, IProductItem product) => Economy.PauseCallbacksFor(product);

    /// In the moment of paying, before anything is shown: what is noted here is saved together with the goods.
    protected virtual void CountPurchase(BaseShopItemView cell, IProductItem product) { }

    protected virtual Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        Economy.ResumeCallbacksFor(product);
        return Task.CompletedTask;
    }

    protected virtual void ShowLoading() => View.LoadingContent?.Active = true;

    protected virtual void HideLoading() => View.LoadingContent?.Active = false;

    protected virtual Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token) =>
        PurchaseFlow.Tell(Stack, PurchaseSuccessViewController, item, (item as IProductItem)?.ReceivedItem as IBundleItem);

    Task OnCellClicked(BaseShopItemView cell, CancellationToken token)
    {
        if (!cell.HasAllChoices())
            return Task.CompletedTask;
        if (cell.GetItem() is { } item)
            Log.Info($"Purchase item: {item.TypeName}");
        return ProcessShopItemClicked(cell, cell.GetItem(), token);
    }

    PurchaseFlow PurchaseOf(BaseShopItemView cell, IProductItem product) => new(Economy, Stack, product)
    {
        Reason = Reason,
        CannotAffordViewController = CannotAffordViewController,
        PurchaseFailedViewController = PurchaseFailedViewController,
        Begin = () => BeginPurchase(cell, product),
        ShowLoading = ShowLoading,
        HideLoading = HideLoading,
        OnPurchaseResult = OnPurchaseResult,
        Redraw = success =>
        {
            if (success)
                CountPurchase(cell, product);
            cell.Init(Economy, null);
            View.RefreshPrices(Economy);
        },
        Collect = async () =>
        {
            if (CloseAndHideAfterPurchase)
                await View.Hide(default);
            try
            {
                await CollectItem(cell, product, default);
            }
            finally
            {
                if (CloseAndHideAfterPurchase)
                    Close();
            }
        },
        End = async success =>
        {
            await EndPurchase(success, cell, product);
            cell.Refresh();
        },
    };
}
