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

    public Task OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState state) => HomeViewTabViewController.OpenSpinWheel(state);
}
