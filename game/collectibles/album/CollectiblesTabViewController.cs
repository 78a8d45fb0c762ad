namespace Wendlow;

/// Leads through the album: from the cities to their cards and souvenirs, and to what a full set is worth.
public sealed partial class CollectiblesTabViewController : TabController<CollectiblesTabView>, IHUDFilter
{
    ICollectiblePackItemConfig? _currentCollectablePackItemConfig;
    CollectiblePackScrollerCellView? _currentCellView;
    int _currentCellViewIndex;

    /// Null until the player has come here for the first time.
    List<ICollectiblePackItemConfig>? _collectablePacksSorted;

    public CityConfigBuilder CityConfigList { get; set; } = null!;
    public HomeViewController Home { get; set; } = null!;
    public SouvenirInfoViewController SouvenirInfoViewController { get; set; } = null!;
    public ExperienceLevelUpViewController ExperienceLevelUpViewController { get; set; } = null!;
    public CollectibleItemTransactor Cards { get; set; } = null!;

    public List<ICollectiblePackItemConfig> CollectablePacks => [.. CityConfigList.CityConfigs.Select(city => city.CityCollectibles)];
    public Economy Economy => Wallet.Economy;

    /// The title stands where the balances would be.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(CollectiblesTabView view)
    {
        view.ActiveCollectiblePacksScrollerViewPool.OnCellVisible = (cell, pack) =>
        {
            if (view.GetViewState() == CollectiblesTabView.ViewState.Packs)
                ShowBadge(cell, pack);
        };
        LoadCollectablePacks(_collectablePacksSorted);
    }

    /// Whoever comes back later finds the cities again, those with something new first.
    public override Task Activate(CancellationToken token)
    {
        View.Active = true;
        ForgetOpenPack();
        SetupData();
        View.SetViewState(CollectiblesTabView.ViewState.Packs, animated: false);
        LoadCollectablePacks(_collectablePacksSorted);
        View.DuplicatesItemViewSouvenirs.Init(Economy, View.DuplicatesItemConfig);
        return Game.NextFrame(token);
    }

    public override Task Deactivate(CancellationToken token)
    {
        if (View.IsAlive())
            View.SetViewState(CollectiblesTabView.ViewState.None, animated: false);
        return Game.NextFrame(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add("ClearNotifications", View.RemoveNotificationsButton.OnClickAsync, () => ClearNotifications(stack, token));
        actions.AddDevButton("Claim all common cards", GrantCommonCards);
        actions.Add("Duplicates", View.DuplicatesButtonSouvenirs.OnClickAsync, () => OfferTrades(stack));
        actions.Add("Return", View.ReturnButton.OnClickAsync, ClosePack);
        actions.Add("CloseInspect", View.CloseInspectButton.OnClickAsync, CloseCard);
        actions.Add(View.ActiveCollectiblePacksScrollerViewPool.OnItemClickedAsync, cell => OpenPack(cell, token));
        if (_currentCollectablePackItemConfig is not { } pack)
            return;
        actions.OnBack(View.GetViewState() == CollectiblesTabView.ViewState.CollectableInfo ? CloseCard : ClosePack);
        actions.Add(View.CollectableItemViewPool.OnItemClickedAsync, card => OpenCard(pack, card));
        actions.Add("ClaimPack", View.CollectablePackEconomyItemView.ClaimButton.OnClickAsync, () => Claim(pack, token));
        foreach (var slot in View.SouvenirItemViews)
            actions.Add(new FlowAction(slot.Button!.OnClickAsync, () => OpenSouvenir(stack, slot, token)));
    }

    void LoadCollectablePacks(List<ICollectiblePackItemConfig>? packs)
    {
        View.ActiveCollectiblePacksScrollerViewPool.SetData(packs);
        UpdateNotificationClearButton();
        RefreshVisiblePackNotifications();
    }

    void LoadCollectablePack(ICollectiblePackItemConfig pack)
    {
        _currentCollectablePackItemConfig = pack;
        View.InitPack(Economy, pack);
        _cardsOnPage = AmountsOf(pack);
        SetPackNotificationsAsSeen(pack, updateNotification: true);
    }

    void LoadSouvenirs(int index, CancellationToken token) => View.InitSouvenirs(View.SortedCities[index].SouvenirItemConfigs, Economy, token);

    void OpenPack(CollectiblePackScrollerCellView cell, CancellationToken token)
    {
        if (View.GetViewState() != CollectiblesTabView.ViewState.Packs)
            return;
        var pack = _collectablePacksSorted![cell.Index];
        _currentCellView = cell;
        _currentCellViewIndex = cell.Index;
        LoadCollectablePack(pack);
        LoadSouvenirs(cell.Index, token);
        SetSouvenirNotificationsAsSeen(cell.Index);
        UpdateNotificationForPack(pack);
        View.SetViewState(CollectiblesTabView.ViewState.Pack, animated: true);
    }

    void ClosePack()
    {
        // The list may have given the cell to another city meanwhile.
        if (_currentCellView?.Index == _currentCellViewIndex)
            _currentCellView.Init(_currentCollectablePackItemConfig, _currentCellViewIndex);
        ForgetOpenPack();
        View.SetViewState(CollectiblesTabView.ViewState.Packs, animated: true);
    }

    void ForgetOpenPack()
    {
        _currentCollectablePackItemConfig = null;
        _currentCellView = null;
        _currentCellViewIndex = 0;
    }

    void OpenCard(ICollectiblePackItemConfig pack, CollectibleEconomyItemView tapped)
    {
        var place = View.CollectableItemViewPool.GetItemViews().ToList().IndexOf(tapped);
        if (pack.ItemsToTrack.ElementAtOrDefault(place) is not ICollectibleItemConfig card)
            return;
        (Economy.GetItem(card) as CollectibleCurrencyItem)?.SetCollectibleSeen();
        LoadCollectableInfo(card).Forget();
        View.SetViewState(CollectiblesTabView.ViewState.CollectableInfo, animated: true);
        tapped.SetNotification(false);
    }

    /// The card shows at once with the story that is known, and takes the service's when it comes.
    async Task LoadCollectableInfo(ICollectibleItemConfig card)
    {
        var details = View.CollectableInfoView;
        details.Init(Economy.GetItem(card)!);
        details.Setup(card);
        details.SetPercentOwnedVisible(true, animated: false);
        if (card is not BackendCollectibleItemConfig served)
            return;
        var told = (await WendlowManager.DataManager.GetCollectableCard(card.Id))?.Description;
        var known = served.ItemVisualConfigs.FirstOrDefault()?.Description;
        served.SetDescription(told is { Length: > 0 } ? told : known is { Length: > 0 } ? known : Terms.Get("Unknown description"));
        if (details.Alive && details.Card == card)
            details.Setup(card);
    }

    void CloseCard() => View.SetViewState(CollectiblesTabView.ViewState.Pack, animated: true);

    async Task OpenSouvenir(FlowStack stack, SouvenirItemView slot, CancellationToken token)
    {
        var souvenir = slot.Config!;
        await SouvenirInfoViewController.Init(souvenir);
        await ShowCounters([Home.PlayerHUD, Home.CurrencyHUD], () => stack.Push(SouvenirInfoViewController));
        // She may have bought the souvenir there, or put it on her profile.
        souvenir.SetSeen(Economy);
        slot.ShowNotification();
        foreach (var other in View.SouvenirItemViews)
        {
            other.SetEquipped(other.Config?.IsEquipped == true);
            other.SetFavourite(other.Config?.IsFavourite == true);
        }
        await ExperienceLevelUpViewController.TryLevelUp(Task.CompletedTask, stack, Economy, token);
    }

    /// The reward is marked as paid in the same moment in which it is paid.
    async Task Claim(ICollectiblePackItemConfig pack, CancellationToken token)
    {
        if (!PackIsClaimable(pack))
            return;
        pack.Claim(Economy);
        View.CollectablePackEconomyItemView.UpdateStateChangers();
        await ShowCounters([Home.CurrencyHUD], () => WendlowManager.GiveEconomyRewardsSafely(pack.GetRewards(), "Collectable pack reward", token,
            View.CollectablePackEconomyItemView.Reward.WorldPosition));
        UpdateNotificationForPack(pack);
    }

    /// Until `meanwhile` ends, the title gives way to the counters to which things fly. The host's next pass takes them away.
    async Task ShowCounters(BaseFragmentViewController[] counters, Func<Task> meanwhile)
    {
        Home.HUDHost.SetActiveFragments(counters);
        Home.CurrencyHUD.SetAllCurrenciesVisible();
        View.HeadVisible = false;
        try
        {
            await meanwhile();
        }
        finally
        {
            View.HeadVisible = true;
        }
    }

    void GrantCommonCards() => Economy.AddItems(Cards.AllItemConfigs.Where(card => card.Rarity == Rarity.Common).Select(card => card.Create(1)));
}
