namespace Wendlow;

/// What ties the player to services elsewhere, and who else is tied to them.
partial class WendlowUserDataManager
{
    /// Enough of another document to choose between it and this one.
    public static new List<string> UserDataMinFields =>
    [
        "_id", "Name", "FacebookId", "AppleId", "PurchasedPassExpiresAt", "Username", "Currencies", "CurrentJourney", "DiscordId",
        "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
    ];

    /// The other player to whom this account leads; never the player herself.
    public static async Task<BaseUserData?> FindRemoteSocialUser(SocialConnectProviderType providerType, string providerId) => providerType switch
    {
        SocialConnectProviderType.Facebook => await FindFacebookUser(providerId),
        SocialConnectProviderType.Apple => await FindAppleUser(providerId),
        SocialConnectProviderType.Discord => await FindDiscordUser(providerId),
        _ => null,
    };

    public static Task<WendlowUserData?> FindFacebookUser(string facebookId) => FindOtherUser(nameof(BaseUserData.FacebookId), facebookId);

    public static Task<WendlowUserData?> FindAppleUser(string appleId) => FindOtherUser(nameof(BaseUserData.AppleId), appleId);

    public static Task<WendlowUserData?> FindDiscordUser(string discordId) => FindOtherUser(nameof(BaseUserData.DiscordId), discordId);

    public static string? GetFacebookName() => UserData?.FacebookName;

    public static void SetFacebookName(string? facebookName) => Change(it => it.FacebookName = facebookName);

    /// Stores the player's language, in which others write their messages to her.
    public static Task SetCurrentLanguage()
    {
        ChangeIfLoaded(it => it.CurrentLanguage = Terms.ActiveLanguage);
        return Task.CompletedTask;
    }

    /// The attribution service gets it too: that is how it learns when the game is removed.
    public static new Task AddFirebaseToken(string token)
    {
        try
        {
            OlvixSingular.RegisterTokenForUninstall(token);
        }
        catch (Exception e)
        {
            Log.Error($"{nameof(OlvixSingular)}: Failed to register the token for uninstall: {e.Message}", e);
        }
        return UserDataManager<WendlowUserData>.AddFirebaseToken(token);
    }

    static async Task<WendlowUserData?> FindOtherUser(string member, string accountId)
    {
        // Asks for two, since one may be the player herself.
        var query = FindQuery.Build(BaseUserData.Collection, new() { [member] = accountId }, projection: UserDataMinFields, limit: 2);
        var found = await OlvixApi.Find<WendlowUserData>(query) ?? throw new ServiceException("Nobody says whose account this is.");
        return found.Find(user => user.PlayerId != Data.PlayerId);
    }
}
