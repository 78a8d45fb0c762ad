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
        else if (!DisableTabChange)
            await ChangeTab(page, animated: true);
    }

    /// A far place has no tabs, so there the shop comes as a screen. Over another screen it is the popup with more cash.
    async Task OpenShopForCash()
    {
        if (Stack.CurrentViewController != this)
            await Stack.Push(LocalsTab.KeepHelpingScreen);
        else if (TravelledToStarDestination)
            await OpenShop();
        else if (CurrentController == ShopTab || !DisableTabChange)
        {
            ShopTab.SetActiveTab(ShopTabViewController.TopUpTab);
            await (CurrentController == ShopTab ? ShopTab.Activate(Token) : ChangeTab(ShopTab, animated: true));
        }
    }

    public Task OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState state) => HomeViewTabViewController.OpenSpinWheel(state);
}
