namespace Wendlow;

/// Where each kind of entry leads.
partial class MainMenuViewController
{
    Task Choose(object? action, FlowStack stack, CancellationToken token) => action switch
    {
        WorldMapViewController => OpenWorldMap(token),
        CollectiblesTabViewController album => OpenAlbum(album, token),
        // It is a shop too, so it comes first.
        DailyShortRewardPopupController gifts => OpenDailyReward(gifts, stack, token),
        ShopViewController => OpenShop(token),
        ProfilePopupViewController => ShowProfilePopup(stack, token),
        MainMenuActionScriptableObject wrapped => wrapped.Action.Execute(stack, token),
        IViewController screen => OpenScreen(screen, stack, token),
        _ => Task.CompletedTask,
    };

    async Task OpenWorldMap(CancellationToken token)
    {
        AutoPopupManager.Instance.PopupView.ForceHideBlur();
        await Hide(token);
        Close();
        await HomeViewController.ChangeTab(HomeViewTabViewController, animated: true);
        HomeViewController.SetShouldOpenWorldMap();
    }

    Task OpenAlbum(CollectiblesTabViewController album, CancellationToken token)
    {
        AutoPopupManager.Instance.PopupView.ForceHideBlur();
        return LeaveFor(() => HomeViewController.ChangeTab(album, animated: true), token);
    }

    Task OpenShop(CancellationToken token) => LeaveFor(HomeViewController.OpenShop, token);

    Task OpenDailyReward(DailyShortRewardPopupController gifts, FlowStack stack, CancellationToken token)
    {
        // The offer of the day's gifts has ended while the menu was open.
        if (!IsDailyRewardActive)
        {
            ListEntries(View);
            return Task.CompletedTask;
        }
        gifts.Init(Wallet.Economy, OffersController.GetActiveFeature(DailyShortReward.ContentId));
        return OpenScreen(gifts, stack, token);
    }

    /// A menu that is out of sight must not stay open, whatever becomes of `place`.
    async Task LeaveFor(Func<Task> place, CancellationToken token)
    {
        await Hide(token);
        try
        {
            await place();
        }
        finally
        {
            Close();
        }
    }

    async Task OpenScreen(IViewController screen, FlowStack stack, CancellationToken token)
    {
        await Hide(token);
        try
        {
            await screen.Push(stack, token);
            if (screen is IClosableViewController { WasLeftByBackKey: true })
                Close();
        }
        finally
        {
            if (!IsClosing)
            {
                // What she did there may have used an entry up.
                ListEntries(View);
                Show(token).Forget();
            }
        }
    }
}
