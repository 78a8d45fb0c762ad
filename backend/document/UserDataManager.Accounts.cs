namespace Olvix;

/// The player's country and team, and the accounts elsewhere that lead back to this document from another machine.
public partial class UserDataManager<T>
{
    public static bool NewsletterClaimed
    {
        get => Data.NewsletterClaimed;
        set => Change(it => it.NewsletterClaimed = value);
    }

    public static bool HasDevMode => Data.UseDevMode;

    public static string? GetTeamId() => Data.TeamId;

    public static void SetTeamId(string? teamId) => Change(it => it.TeamId = teamId);

    /// For whoever is handed a manager and cannot name its class.
    public CountryData GetCountry() => GetCountryStatic();

    public static CountryData GetCountryStatic() => new() { Code = Data.CountryCode, Name = Data.CountryName };

    public static void SetCountry(CountryData country) => Change(it =>
    {
        it.CountryCode = country.Code;
        it.CountryName = country.Name;
    });

    public static string? GetFacebookId() => Data.FacebookId;

    public static string? GetAppleId() => Data.AppleId;

    public static string? GetDiscordId() => Data.DiscordId;

    public static void SetFacebookId(string? facebookId) => Change(it => it.FacebookId = facebookId);

    public static void SetAppleId(string? appleId) => Change(it => it.AppleId = appleId);

    public static void SetDiscordId(string? discordId) => Change(it => it.DiscordId = discordId);

    public static string? GetSocialPlatformId(SocialConnectProviderType provider) => provider switch
    {
        SocialConnectProviderType.Facebook => GetFacebookId(),
        SocialConnectProviderType.Apple => GetAppleId(),
        SocialConnectProviderType.Discord => GetDiscordId(),
        _ => null,
    };

    public static void SetSocialPlatformId(SocialConnectProviderType provider, string? id)
    {
        switch (provider)
        {
            case SocialConnectProviderType.Facebook:
                SetFacebookId(id);
                break;
            case SocialConnectProviderType.Apple:
                SetAppleId(id);
                break;
            case SocialConnectProviderType.Discord:
                SetDiscordId(id);
                break;
        }
    }

    public static void SetAppleTokens(string? accessToken, string? refreshToken) => Change(it =>
    {
        it.AppleAccessToken = accessToken;
        it.AppleRefreshToken = refreshToken;
    });

    public static void SetDiscordTokens(string? accessToken, string? refreshToken) => Change(it =>
    {
        it.DiscordAccessToken = accessToken;
        it.DiscordRefreshToken = refreshToken;
    });

    public static (string? Access, string? Refresh) GetDiscordTokens() => (Data.DiscordAccessToken, Data.DiscordRefreshToken);

    public static Task AddFirebaseToken(string token)
    {
        var tokens = Data.FirebaseTokens ??= [];
        if (!tokens.Contains(token))
            tokens.Add(token);
        MarkDirty();
        return Task.CompletedTask;
    }

    public static void ClearFirebaseToken(string tokenToClear)
    {
        if (Data.FirebaseTokens is { } tokens)
            Change(_ => tokens.RemoveAll(known => known == tokenToClear));
    }

    /// Links the player to an account elsewhere. Either that account leads to this player from now on, or, with `cloud`, this machine goes on
    /// as the player whom it led to before: then the game must start again. Returns the id of the player whose account it is, none if all stays as it was.
    public static async Task<string?> ConnectToAccount(
        SocialConnectProviderType providerType, string socialUserId, bool cloud, string? accessToken = null, string? refreshToken = null)
    {
        var playerKey = cloud ? "" : PlayerID;
        (string Endpoint, IConnectData Data) link = providerType switch
        {
            SocialConnectProviderType.Facebook => ("connect-to-fb", new FacebookConnectData(socialUserId, playerKey)),
            SocialConnectProviderType.Apple => ("connect-to-apple", new AppleConnectData(socialUserId, playerKey)),
            SocialConnectProviderType.Discord => ("connect-to-discord", new DiscordConnectData(socialUserId, accessToken, refreshToken, playerKey)),
            _ => throw new NotImplementedException($"There are no accounts of the kind {providerType}."),
        };
        // Afterwards the document cannot be reached from here any more.
        if (cloud && !await SaveToBackend(true))
            return null;
        var before = (Id: GetSocialPlatformId(providerType), Discord: GetDiscordTokens());
        // At once: if she closes the game before the answer has come, its last upload must not take away what the service has stored.
        if (!cloud)
            Link(socialUserId, (accessToken, refreshToken));
        var request = OlvixApi.BuildCustomSaveRequest<ConnectResponseData>(link.Data, link.Endpoint + (cloud ? "-cloud" : "-device"), OlvixApi.InstallationID);
        // Without the answer nobody would know whose journey this machine may save.
        request.Insist = true;
        var reply = await OlvixApi.SendRequest(request);
        if (!reply.Success)
        {
            if (!cloud)
                Link(before.Id, before.Discord);
            return null;
        }
        var player = reply.Data?.UserId;
        if (cloud && !string.IsNullOrEmpty(player))
            PlayerID = player;
        return player;

        void Link(string? id, (string? Access, string? Refresh) tokens)
        {
            SetSocialPlatformId(providerType, id);
            if (providerType == SocialConnectProviderType.Discord)
                SetDiscordTokens(tokens.Access, tokens.Refresh);
        }
    }
}
