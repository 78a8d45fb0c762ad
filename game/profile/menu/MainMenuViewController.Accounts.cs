namespace Wendlow;

/// The buttons that connect the journey with an account.
partial class MainMenuViewController
{
    public SelectSessionViewController SelectSessionViewController { get; set; } = null!;

    public bool IsDiscordConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.DiscordId);
    public bool IsFacebookConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.FacebookId);
    public bool IsAppleConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.AppleId);

    public Task DiscordClicked() => SignInOrOut(WendlowManager.SocialConnectManager?.Discord, IsDiscordConnected, found => found.DiscordId);

    public Task FacebookClicked() => SignInOrOut(WendlowManager.SocialConnectManager?.Facebook, IsFacebookConnected, found => found.FacebookId);

    public Task AppleClicked() => SignInOrOut(WendlowManager.SocialConnectManager?.Apple, IsAppleConnected, found => found.AppleId);

    async Task SignInOrOut(SocialConnectProvider? provider, bool isConnected, Func<BaseUserData, string?> idOf)
    {
        if (provider == null)
            return;
        BaseUserData? remote = null;
        await Leavable.Await(isConnected ? provider.Disconnect : Connect, View.CloseButton, Close, Token);
        if (!IsClosing && remote is WendlowUserData found)
        {
            SelectSessionViewController.Init(found, idOf(found) ?? "", provider.ProviderType);
            await Stack.Push(SelectSessionViewController);
        }
        if (!IsClosing)
            RefreshUI(View);

        async Task Connect() => remote = (await provider.Connect()).Remote;
    }

    void ShowAccounts(MainMenuView view)
    {
        view.DiscordText.Text = Terms.Get(IsDiscordConnected ? "Settings/SignOutOfDiscord" : "Settings/SignInWithDiscord");
        view.FacebookText.Text = Terms.Get(IsFacebookConnected ? "Settings/SignOutOfFacebook" : "Settings/SignInWithFacebook");
        view.AppleText.Text = Terms.Get(IsAppleConnected ? "Settings/SignOutOfApple" : "Settings/SignInWithApple");
    }
}
