/*
 * Runs three steps of the start: consent, sign-in and newsletter. The first two return tasks that
 * can be awaited; the last only sets things going.
 */
namespace Wendlow;

/// What the player agrees to, and who she is outside the game.
partial class GameEntryPointInjector
{
    static Task AskForConsent()
    {
        // `Request` does not wait. If `LocalConsent` already has an answer, it runs through at
        // once and `Done` is true on the next line; otherwise the wait lasts until she answers,
        // the provider fails or the run ends.
        OlvixConsent.Instance.Request(false);
        return OlvixConsent.Done ? Task.CompletedTask : Game.Until(() => OlvixConsent.Done, Game.RunToken);
    }

    async Task StartSignIn()
    {
        var accounts = assets.Accounts.TestAccountScreen;
        SignInKits.Current = new(_connection.SignInAddress, new LocalFacebook(accounts), new LocalApple(accounts), () => new LocalDiscord(accounts),
            assets.Accounts.OlvixDiscordConfig);
        SocialConnectFacebookProvider.GamingPermissions = true;
        var signIn = new SocialConnect();
        await signIn.Init(WendlowUserDataManager.GetSocialPlatformId, WendlowUserDataManager.SetSocialPlatformId, () => WendlowUserDataManager.Data,
            WendlowUserDataManager.FindRemoteSocialUser, WendlowUserDataManager.SetAppleTokens, WendlowUserDataManager.SetDiscordTokens,
            WendlowUserDataManager.GetDiscordTokens, SessionManager.Instance,
            [SocialConnectProviderType.Facebook, SocialConnectProviderType.Apple, SocialConnectProviderType.Discord]);
        // Set only after `Init` has ended, so others do not find a half-prepared manager here.
        WendlowManager.SocialConnectManager = signIn;
    }

    /// The start does not wait for the newsletter's answer.
    void StartNewsletter()
    {
        // `Init` builds its backend from `ApiHost`, so the address has to be there first.
        WendlowManager.NewsletterManager = new() { ApiHost = _connection.NewsletterAddress };
        WendlowManager.NewsletterManager.Init("WDLO", () => _kolvaneAnalytics.PlayerId, () => WendlowUserDataManager.NewsletterClaimed,
            claimed => WendlowUserDataManager.NewsletterClaimed = claimed).Forget();
        SessionManager.Instance.RegisterListener(assets.Accounts.NewsletterScreen);
    }
}
