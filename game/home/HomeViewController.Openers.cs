namespace Wendlow;

/// Screens that others open through the home screen.
partial class HomeViewController
{
    public async Task OpenShop()
    {
        PlayerHUD.SetShopMode(true);
        ShopViewController.ShopActive = true;
        try
        {
            await Stack.Push(ShopScreen);
        }
        finally
        {
            ShopViewController.ShopActive = false;
            PlayerHUD.SetShopMode(false);
        }
    }

    /// Where the plus of a counter leads.
    public async Task OpenPageForMore(TabController page)
    {
        if (page == ShopTab)
            await OpenShopForCash();
        else
            await TurnTo(page);
    }

    /// A far place has no tabs, so there the shop comes as a screen. Over another screen it is the popup with more cash.
    async Task OpenShopForCash()
    {
        if (Stack.CurrentViewController != this)
            await Stack.Push(LocalsTab.KeepHelpingScreen);
        else if (TravelledToStarDestination)
            await OpenShop();
        else
        {
            ShopTab.SetActiveTab(ShopTabViewController.TopUpTab);
            await (CurrentController == ShopTab ? ShopTab.Activate(Token) : TurnTo(ShopTab));
        }
    }

    /// While the tabs are held, whoever holds them hears of it as of a tap on the tab.
    Task TurnTo(TabController page)
    {
        if (!DisableTabChange)
            return ChangeTab(page, animated: true);
        PageWanted?.Invoke(page);
        return Task.CompletedTask;
    }

    public Task OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState state) => HomeViewTabViewController.OpenSpinWheel(state);
}
