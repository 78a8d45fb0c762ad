namespace Wendlow;

/// The buttons that connect the journey with an account.
partial class MainMenuViewController
{
    public bool IsDiscordConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.DiscordId);
    public bool IsFacebookConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.FacebookId);
    public bool IsAppleConnected => !string.IsNullOrEmpty(WendlowUserDataManager.Data.AppleId);

    void ShowAccounts(MainMenuView view)
    {
        view.DiscordText.Text = Terms.Get(IsDiscordConnected ? "Settings/SignOutOfDiscord" : "Settings/SignInWithDiscord");
        view.FacebookText.Text = Terms.Get(IsFacebookConnected ? "Settings/SignOutOfFacebook" : "Settings/SignInWithFacebook");
        view.AppleText.Text = Terms.Get(IsAppleConnected ? "Settings/SignOutOfApple" : "Settings/SignInWithApple");
    }
}
