namespace Wendlow;

/// Leads through the album: from the cities to their cards, and to what a full set is worth.
public sealed partial class CollectiblesTabViewController : TabController<CollectiblesTabView>, IHUDFilter
{
    CityConfig? _open;

    public HomeViewController Home { get; set; } = null!;
    public CollectableInfoViewController CardScreen { get; set; } = null!;
    public SouvenirInfoViewController SouvenirScreen { get; set; } = null!;

    /// Asks before it looks at everything.
    public ConfirmViewController ConfirmScreen { get; set; } = null!;

    /// The title stands where the balances would be.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// Whoever comes back later finds the cities again, those with something new first.
    public override Task Activate(CancellationToken token)
    {
        _open = null;
        InitView(View);
        return base.Activate(token);
    }

    public override void InitView(CollectiblesTabView view)
    {
        view.CollectablePacks.OnCellVisible = (cell, city) => cell.Badge.SetNotification(NotificationOf(city), NotificationOf(city) != "");
        view.CollectablePacks.SetData(SortedCities());
        view.SetPage(_open, animated: false, IsMarked);
        ShowNews(view);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        // A pack may have been opened since.
        ShowNews(View);
        actions.Add("ClearNotifications", View.RemoveNotificationsButton.OnClickAsync, () => ClearNotifications(stack));
        if (_open == null)
        {
            actions.Add("Duplicates", View.DuplicatesButton.OnClickAsync, () => OfferTrades(stack));
            actions.Add(View.CollectablePacks.OnItemClickedAsync, cell => Open(cell.City));
            return;
        }
        actions.OnBack(CloseCity);
        actions.Add("Return", View.ReturnButton.OnClickAsync, CloseCity);
        actions.Add("ClaimPack", View.CollectablePackEconomyItemView.ClaimButton.OnClickAsync, () => Claim(_open.CityCollectibles, token));
        actions.Add(View.CollectableItemViewPool.OnItemClickedAsync, card => ShowCard(stack, card));
        actions.Add(View.SouvenirItemViews.OnItemClickedAsync, souvenir => ShowSouvenir(stack, souvenir));
    }

    void Open(CityConfig city)
    {
        _open = city;
        MarkNews(city);
        View.SetPage(city, animated: true, IsMarked);
    }

    void CloseCity()
    {
        _open = null;
        View.SetPage(null, animated: true);
    }

    async Task ShowCard(FlowStack stack, CollectibleEconomyItemView view)
    {
        _marked.Remove(view.Card!.TypeName);
        view.SetNotification(false);
        CardScreen.Init((BackendCollectibleItemConfig)view.Card);
        await stack.Push(CardScreen);
    }

    async Task ShowSouvenir(FlowStack stack, SouvenirItemView view)
    {
        var souvenir = view.Config;
        _marked.Remove(souvenir.TypeName);
        SouvenirScreen.Init(souvenir);
        await stack.Push(SouvenirScreen);
        // The player may have bought it.
        Wallet.Economy.GetItem(souvenir)!.SetSeen();
        View.SetPage(_open, animated: false, IsMarked);
    }

    /// It is marked as paid in the same moment in which it is paid.
    async Task Claim(BackendCollectiblePackItemConfig pack, CancellationToken token)
    {
        if (!pack.IsClaimable(Wallet.Economy))
            return;
        pack.Claim(Wallet.Economy);
        // Only now the balances are needed.
        Home.HUDHost.SetActiveFragments([Home.CurrencyHUD]);
        View.TitleVisible = false;
        try
        {
            await WendlowManager.GiveEconomyRewardsSafely(pack.GetRewards(), "Collectable pack reward", token,
                View.CollectablePackEconomyItemView.Reward.WorldPosition);
        }
        finally
        {
            View.TitleVisible = true;
        }
    }
}
