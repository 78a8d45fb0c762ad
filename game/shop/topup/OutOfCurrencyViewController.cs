namespace Wendlow;

/// Offers ways to more of what she lacks, and closes by itself when she has got some.
public class OutOfCurrencyViewController : ManagedViewController<OutOfCurrencyView>, IHUDFilter, ICurrencyHUDFilter
{
    IItemFactory? _minAmountProduct;
    int _minAmount;
    int _initialValue = -1;

    public IItemFactory? MonitoredCurrencyConfig { get; set; }
    public IReadOnlyList<BaseContainerFragmentViewController> Sections { get; set; } = [];
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];
    public WaitingTeamGifts? TeamGifts { get; set; }

    /// Nothing else that lies over the home screen takes part in the popup's actions.
    public IReadOnlyList<BaseFragmentViewController> ActiveHUDFragments { get; set; } = [];

    public bool LeadsToMore => Sections.OfType<BundlesHUDController>().Any(section => section.HudController != null);

    int Balance => MonitoredCurrencyConfig == null ? -1 : Wallet.Economy.GetItem(MonitoredCurrencyConfig)?.Amount ?? -1;
    bool GotSome => Balance > 0 && Balance != _initialValue;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => ActiveHUDFragments;

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    /// Holds for the next push.
    public void SetMinAmountNeeded(IItemFactory? cashItemConfig, int amount)
    {
        _minAmountProduct = cashItemConfig;
        _minAmount = amount;
    }

    public override void InitView(OutOfCurrencyView view) { }

    public override async Task InternalPush(FlowStack stack, OutOfCurrencyView view, CancellationToken token)
    {
        _initialValue = Balance;
        // Banners lead home, and the run that she wants to save would end on the way.
        BaseContainerFragmentViewController[] sections = [.. Sections.Where(it => it is not BundlesHUDController || !stack.IsOpen<PlayOnViewController>())];
        view.ShowOffers(false);
        // The plus beside her cash does not tell what she needs it for.
        view.Say((MonitoredCurrencyConfig is IRechargingItemConfig || _minAmount > 0 ? "" : "More") + MonitoredCurrencyConfig?.TypeName);
        try
        {
            foreach (var section in sections)
                await Load(section, view.GetViewContainer(section.Name), stack, token);
            TeamGifts?.Refresh().Forget();
            await RunActions(actions =>
            {
                if (TeamGifts is { } gifts && sections.OfType<BundlesHUDController>().FirstOrDefault() is { } offers)
                    actions.Add(new FlowAction(gifts.WaitForChange, () => Load(offers, view.GetViewContainer(offers.Name), stack, token)));
                foreach (var section in sections)
                    section.AddActions(stack, this, actions, token);
                actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
                if (GotSome)
                    Close();
            });
        }
        finally
        {
            SetMinAmountNeeded(null, 0);
        }
    }

    async Task Load(BaseContainerFragmentViewController section, Node container, FlowStack stack, CancellationToken token)
    {
        (section as TopUpShopSectionFragmentViewController)?.SetMinAmountNeeded(_minAmountProduct, _minAmount);
        section.SetContainer(container);
        await section.Load(stack, token);
        if (section is not BundlesHUDController carousel)
            return;
        await carousel.Activate(token);
        View.ShowOffers(!carousel.IsEmpty());
        carousel.EnsureCarouselReady();
    }
}
