/*
 * Lists the menu's entries that are open to the player and runs the one she clicks. `InitView`
 * builds the rows and leaves the badges of the news and newsletter rows in the view; `RefreshUI`
 * writes to those badges, so the rows must be listed first. `InternalPush` binds the buttons and
 * refreshes, and `Show` refreshes again once the menu is back on screen. The number of unread news
 * comes late, from `CountNews`, and stays in `_newsCount` for the next listing.
 */
namespace Wendlow;

/// The menu behind the button in the corner. Most entries run their screen inside its level of the stack, so the back key ends both.
public sealed partial class MainMenuViewController : ManagedViewController<MainMenuView>
{
    /// As last counted, so that the badge is there at once.
    int _newsCount;

    public MainMenuViewController() => ViewLoader = ViewLoader.Template(() => new MainMenuView());

    public HomeViewController HomeViewController { get; set; } = null!;
    public HomeViewTabViewController HomeViewTabViewController { get; set; } = null!;

    public ProfilePopupViewController ProfileViewController { get; set; } = null!;

    public EventFeatureController OffersController { get; set; } = null!;
    public DailyShortRewardOfferFeatureContent DailyShortReward { get; set; } = null!;
    public List<MainMenuItemViewData> ItemsData { get; set; } = [];

    /// <summary>
    /// Asked anew at each reading. The entry for the daily gifts is listed only while this is true.
    /// </summary>
    public bool IsDailyRewardActive => OffersController.IsFeatureActive(DailyShortReward.ContentId);

    public override void InitView(MainMenuView view)
    {
        view.Init();
        ListEntries(view);
        // Apple's sign-in works only on its own phones.
        view.AppleLoginButton.Active = false;
        RefreshUI(view);
    }

    public void RefreshUI(MainMenuView view)
    {
        view.Init();
        // There is no such badge while the newsletter is not listed, for instance once it is
        // claimed.
        view.NewsletterNotification?.SetNotification("!", NewsletterSignupViewController.IsNew);
        // Not awaited: the menu can be used while the count is on its way.
        CountNews(view).Forget();
        ShowAccounts(view);
    }

    /// The menu does not come back after it.
    public async Task ShowProfilePopup(FlowStack stack, CancellationToken token)
    {
        await Hide(token);
        try
        {
            ProfileViewController.Init(WendlowUserDataManager.PlayerID);
            await ProfileViewController.Push(stack, token);
        }
        finally
        {
            // Runs even if the popup fails or is cancelled; otherwise the menu would stay open but
            // hidden.
            Close();
        }
    }

    public override Task InternalPush(FlowStack stack, MainMenuView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.OutsideButton.OnClickAsync, Close));
        actions.Add(new FlowAction(view.ProfileButton.OnClickAsync, () => ShowProfilePopup(stack, token)));
        actions.Add(new FlowAction(view.DiscordLoginButton.OnClickAsync, DiscordClicked));
        actions.Add(new FlowAction(view.FaceBookLoginButton.OnClickAsync, FacebookClicked));
        actions.Add(new FlowAction(view.AppleLoginButton.OnClickAsync, AppleClicked));
        // The action is read from the row at the click, so one handler serves the whole pool.
        actions.Add<MainMenuItemView>(view.ItemPool.OnItemClickedAsync, item => Choose(item.GetData().Action, stack, token));
        RefreshUI(view);
    });

    /// <summary>
    /// An entry without a requirement depends on `IsOffered` alone. With one, the wallet must hold
    /// at least 1 of it: at 0 the entry is left out and `IsOffered` is not even asked.
    /// </summary>
    bool IsListed(MainMenuItemViewData entry) =>
        (entry.UnlockRequirement == null || Wallet.Economy.AmountOf(entry.UnlockRequirement) >= 1) && entry.IsOffered();

    void ListEntries(MainMenuView view)
    {
        // Cleared first, because an entry may drop out this time, and its old badge would then
        // belong to a pooled row that shows something else.
        view.NewsNotification = null;
        view.NewsletterNotification = null;
        view.ItemPool.SetForEach(ItemsData.Where(IsListed), (entry, row) =>
        {
            row.Init(entry);
            if (entry.Action is NewsViewController news)
            {
                news.Init().Forget();
                view.NewsNotification = row.NotificationItem;
                row.NotificationItem.SetNotification(_newsCount);
            }
            else if (entry.Action is NewsletterSignupViewController newsletter)
            {
                newsletter.Init();
                view.NewsletterNotification = row.NotificationItem;
                row.NotificationItem.SetNotification("!", NewsletterSignupViewController.IsNew);
            }
        });
    }

    protected override async Task Show(CancellationToken token)
    {
        // Taken before the wait, so that the refresh reaches the view that was shown even if
        // `View` has changed meanwhile.
        var view = View;
        await base.Show(token);
        RefreshUI(view);
    }

    /// An entry may have sent it away already.
    protected override Task Hide(CancellationToken token) => View.Active ? base.Hide(token) : Task.CompletedTask;

    async Task CountNews(MainMenuView view)
    {
        _newsCount = (await WendlowManager.DataManager.GetUnreadNews()).Count;
        // The view may have gone during the wait. The count is kept all the same, and the next
        // listing starts with it.
        if (view.Alive)
            view.NewsNotification?.SetNotification(_newsCount);
    }
}
