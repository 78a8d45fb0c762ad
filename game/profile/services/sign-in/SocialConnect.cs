/*
 * Creates the sign-in providers that a run asks for and finds them again by type. `Init` makes
 * them one after another, gives each its delegates, awaits its setup and registers it for session
 * events where it needs them. Other code reaches them through the `Instance` of the run, and asks
 * `TokensFor` for the tokens that go with a link.
 */
using static Wendlow.SocialConnectProvider;

namespace Wendlow;

/// The ways in which a player can tie her journey to an account outside the game.
public sealed class SocialConnect
{
    static readonly PerRun<SocialConnect?> Latest = new(() => null);

    /// Known as soon as `Init` begins; `WendlowManager.SocialConnectManager` only when all providers are ready.
    public static SocialConnect? Instance => Latest.Value;

    /// <summary>
    /// Grows while `Init` runs, so a provider can still be missing although `Instance` is set.
    /// </summary>
    public List<SocialConnectProvider> Providers { get; private set; } = [];

    public SocialConnectAppleProvider? Apple => GetProvider(SocialConnectProviderType.Apple) as SocialConnectAppleProvider;
    public SocialConnectFacebookProvider? Facebook => GetProvider(SocialConnectProviderType.Facebook) as SocialConnectFacebookProvider;
    public SocialConnectDiscordProvider? Discord => GetProvider(SocialConnectProviderType.Discord) as SocialConnectDiscordProvider;

    /// <summary>
    /// Null if the type was not among those given to `Init`, or if its provider is not ready yet.
    /// `Apple`, `Facebook` and `Discord` pass that null on.
    /// </summary>
    public SocialConnectProvider? GetProvider(SocialConnectProviderType providerType) => Providers.Find(it => it.ProviderType == providerType);

    /// What the service wants to see with a link of this kind.
    public static (string? Access, string? Refresh) TokensFor(SocialConnectProviderType providerType) =>
        providerType == SocialConnectProviderType.Discord && Instance?.Discord is { } discord ? discord.GetDiscordTokens() : default;

    /// <summary>
    /// For callers that keep no Apple or Discord tokens: the three token delegates are null.
    /// </summary>
    public Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser, SessionManager sessionManager, SocialConnectProviderType[] providers) =>
        Init(getPlatformId, setUserPlatformId, getLocalUser, getRemoteUser, null, null, null, sessionManager, providers);

    public async Task Init(GetPlatformIdDelegate getPlatformId, SetPlatformIdDelegate? setUserPlatformId, GetLocalUserDelegate getLocalUser,
        GetRemoteUserDelegate<BaseUserData> getRemoteUser, SocialConnectAppleProvider.SetAppleTokensDelegate? setAppleTokens,
        SocialConnectDiscordProvider.SetDiscordTokensDelegate? setDiscordTokens, SocialConnectDiscordProvider.GetDiscordTokensDelegate? getDiscordTokens,
        SessionManager sessionManager, SocialConnectProviderType[] providers)
    {
        // Set before the first await, so that `Instance` can be used while the providers are still
        // being prepared.
        Latest.Value = this;
        Providers = [];
        // `None` is skipped as no provider at all, whereas an unknown type throws and ends the
        // loop, leaving the providers made before it in the list.
        foreach (var type in providers.Where(it => it != SocialConnectProviderType.None))
        {
            SocialConnectProvider provider = type switch
            {
                SocialConnectProviderType.Facebook => new SocialConnectFacebookProvider(),
                SocialConnectProviderType.Apple => new SocialConnectAppleProvider(),
                SocialConnectProviderType.Discord => new SocialConnectDiscordProvider(),
                _ => throw new ArgumentOutOfRangeException(nameof(providers), type, "There is no such sign-in."),
            };
            (provider as SocialConnectAppleProvider)?.InitAppleTokensDelegate(setAppleTokens);
            (provider as SocialConnectDiscordProvider)?.InitDiscordTokensDelegate(setDiscordTokens, getDiscordTokens);
            // The token delegates are handed over before this call, so they are in place during
            // the setup. The provider joins the list only afterwards, which keeps half-prepared
            // ones out of `GetProvider`.
            await provider.Init(getPlatformId, setUserPlatformId, getLocalUser, getRemoteUser);
            // Apple's does nothing when a session begins or ends.
            if (type != SocialConnectProviderType.Apple)
                sessionManager.RegisterListener(provider);
            Providers.Add(provider);
        }
    }
}
