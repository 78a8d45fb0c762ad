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

    /// Where the plus of a counter leads. A far place has no tabs, so there the shop comes as a screen; over another screen it is a popup.
    public async Task OpenPageForMore(TabController page)
    {
        if (page == ShopTab && Stack.CurrentViewController != this)
            await Stack.Push(LocalsTab.KeepHelpingScreen);
        else if (page == ShopTab && TravelledToStarDestination)
            await OpenShop();
        else if (page == ShopTab && CurrentController == ShopTab)
        {
            ShopTab.SetActiveTab(ShopTabViewController.TopUpTab);
            await ShopTab.Activate(Token);
        }
        else if (!DisableTabChange)
        {
            (page as ShopTabViewController)?.SetActiveTab(ShopTabViewController.TopUpTab);
            await ChangeTab(page, animated: true);
        }
    }

    public Task OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState state) => HomeViewTabViewController.OpenSpinWheel(state);
}
