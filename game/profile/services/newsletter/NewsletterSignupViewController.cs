namespace Wendlow;

/// Takes an address for the newsletter, and gives a present once it is confirmed.
public sealed class NewsletterSignupViewController : ManagedViewController<NewsletterSignupView>, ISessionListener
{
    const string SeenKey = "SeenNewsletterSignup", RewardKey = "NewsletterReward";

    const float ConfirmationInterval = 10;

    bool _inView;

    /// There is a present, and she has never looked at it.
    public static bool IsNew => !Newsletter.IsClaimed && Preferences.Player.Int(SeenKey) == 0;

    static NewsletterManager Newsletter => WendlowManager.NewsletterManager;

    /// It needs nothing prepared.
    public void Init() { }

    public override void InitView(NewsletterSignupView? view)
    {
        view?.QuantityViewPool.Init(Reward() is { } reward ? [reward] : Array.Empty<IEconomyItem>(), initDirectly: true);
        ShowState(view, animated: false);
    }

    public void RefreshView(NewsletterSignupView? view) => ShowState(view, animated: true);

    /// She may have confirmed her address meanwhile. An answer that takes longer than this half second shows with the next look of `AwaitConfirmation`.
    public void SessionStarted()
    {
        if (!_inView)
            return;
        Newsletter.IsNewsletterClaimed().Forget();
        RefreshAfter(Game.Seconds(0.5f, Token, Clock.Real)).Forget();
    }

    public void SessionEnded() { }

    public void SetSessionId(int sessionId) { }

    public void SessionQuit() { }

    public override async Task InternalPush(FlowStack stack, NewsletterSignupView view, CancellationToken token)
    {
        _inView = true;
        try
        {
            var reward = Reward();
            Preferences.Player.Set(SeenKey, 1);
            RefreshAfter(Newsletter.IsNewsletterClaimed()).Forget();
            AwaitConfirmation().Forget();
            view.EmailInputField.Focus();
            await RunActions(actions =>
            {
                // It runs on the menu's level of the stack, so this closes the menu, and the popup with it.
                actions.OnBack(() => FlowActions.CloseCurrentViewAction?.Invoke());
                actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
                actions.Add(new FlowAction(view.ClaimButton.OnClickAsync, () => Leavable.Await(() => Claim(view, reward), view.CloseButton, Close, token)));
                actions.Add(new FlowAction(view.SignupButton.OnClickAsync, () => Leavable.Await(() => SignUp(view), view.CloseButton, Close, token)));
            });
        }
        finally
        {
            _inView = false;
        }
    }

    static IEconomyItem? Reward() =>
        FirebaseManager.GetRemoteConfigValue<RemoteJsonBundleLineItem>(RewardKey) is { Amount: > 0 } line
            ? line.ItemTypeName.GetEconomyItem(line.Amount)
            : null;

    static void ShowState(NewsletterSignupView? view, bool animated)
    {
        if (view is not { Alive: true })
            return;
        view.InvalidEmailText.Active = false;
        view.AwaitsConfirmation = Newsletter is { IsSignedUp: true, IsConfirmed: false };
        view.ClaimableStateChanger.Set(Newsletter is { IsConfirmed: true, IsClaimed: false }, animated, view);
    }

    async Task RefreshAfter(Task wait)
    {
        await wait;
        if (!IsClosing)
            RefreshView(View);
    }

    async Task SignUp(NewsletterSignupView view)
    {
        var address = view.EmailInputField.Text;
        view.InvalidEmailText.Active = false;
        var state = NewsletterManager.IsValidEmail(address) ? await Newsletter.NewsletterSignup(address) : NewsletterSignupState.InvalidEmail;
        if (IsClosing)
            return;
        if (state == NewsletterSignupState.PendingConfirmation)
            view.AwaitsConfirmation = true;
        else if (state is NewsletterSignupState.MissingParameters or NewsletterSignupState.InvalidEmail or NewsletterSignupState.Error)
        {
            view.InvalidEmailText.Active = true;
            view.EmailInputField.FocusAgain();
        }
        else
            RefreshView(view);
    }

    /// The service confirms an address by itself after a while. No mail leads her away and back, so she may well wait here.
    async Task AwaitConfirmation()
    {
        var token = Token;
        while (!Newsletter.IsConfirmed)
        {
            await Game.Seconds(ConfirmationInterval, token, Clock.Real);
            if (Newsletter.IsSignedUp)
                await Newsletter.IsNewsletterClaimed();
        }
        if (!IsClosing)
            RefreshView(View);
    }

    /// What the service has granted is paid, even if she has left meanwhile.
    async Task Claim(NewsletterSignupView view, IEconomyItem? reward)
    {
        if (!Newsletter.IsClaimed)
        {
            Task? flight = null;
            // By then the view may have gone.
            var from = view.WorldPosition;
            await Newsletter.ClaimNewsletter(() => flight = reward == null
                ? Task.CompletedTask
                : WendlowManager.GiveEconomyRewardsSafely(reward, "Newsletter reward", Game.RunToken, from));
            if (flight == null)
                return;
            await flight;
        }
        Close();
    }
}
