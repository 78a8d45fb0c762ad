namespace Olvix;

/// Who the player is elsewhere: accounts that lead back to this document from another machine, country, team.
public abstract partial class UserDataManager<T>
{
    public static string? GetTeamId() => Data.TeamId;

    public static void SetTeamId(string? teamId) => Change(it => it.TeamId = teamId);

    public static bool NewsletterClaimed
    {
        get => Data.NewsletterClaimed;
        set => Change(it => it.NewsletterClaimed = value);
    }

    public static CountryData GetCountry() => new() { Code = Data.CountryCode, Name = Data.CountryName };

    public static void SetCountry(CountryData country) => Change(it =>
    {
        it.CountryCode = country.Code;
        it.CountryName = country.Name;
    });

    public static string? GetSocialPlatformId(SocialConnectProviderType provider) => provider switch
    {
        SocialConnectProviderType.Facebook => Data.FacebookId,
        SocialConnectProviderType.Apple => Data.AppleId,
        SocialConnectProviderType.Discord => Data.DiscordId,
        _ => null,
    };

    public static void SetSocialPlatformId(SocialConnectProviderType provider, string? id)
    {
        switch (provider)
        {
            case SocialConnectProviderType.Facebook:
                Change(it => it.FacebookId = id);
                break;
            case SocialConnectProviderType.Apple:
                Change(it => it.AppleId = id);
                break;
            case SocialConnectProviderType.Discord:
                Change(it => it.DiscordId = id);
                break;
        }
    }

    public static void SetAppleTokens(string? accessToken, string? refreshToken) =>
        Change(it =>
        {
            it.AppleAccessToken = accessToken;
            it.AppleRefreshToken = refreshToken;
        });

    public static void SetDiscordTokens(string? accessToken, string? refreshToken) =>
        Change(it =>
        {
            it.DiscordAccessToken = accessToken;
            it.DiscordRefreshToken = refreshToken;
        });

    public static (string? Access, string? Refresh) GetDiscordTokens() => (Data.DiscordAccessToken, Data.DiscordRefreshToken);

    public static void AddFirebaseToken(string token) => Change(it =>
    {
        it.FirebaseTokens ??= [];
        if (!it.FirebaseTokens.Contains(token))
            it.FirebaseTokens.Add(token);
    });

    public static void ClearFirebaseToken(string token) => Change(it => it.FirebaseTokens?.RemoveAll(known => known == token));

    /// Links the player to an account elsewhere. Either that account leads to this player from now on, or, with `cloud`, this machine goes on
    /// as the player whom it led to before: then the game must start again. Gives the id of the player whose account it is, none if refused.
    public static async Task<string?> ConnectToAccount(
        SocialConnectProviderType provider, string id, bool cloud, string? accessToken = null, string? refreshToken = null)
    {
        var (endpoint, fields) = provider switch
        {
            SocialConnectProviderType.Facebook => ("connect-to-fb", new[] { ("FacebookId", id) }),
            SocialConnectProviderType.Apple => ("connect-to-apple", [("AppleId", id)]),
            SocialConnectProviderType.Discord =>
                ("connect-to-discord", [("DiscordId", id), ("DiscordAccessToken", accessToken), ("DiscordRefreshToken", refreshToken)]),
            _ => throw new ArgumentOutOfRangeException(nameof(provider)),
        };
        var data = new JObject();
        foreach (var (field, value) in fields)
        {
            data[field + "Field"] = field;
            data[field] = value;
        }
        data["PlayerKey"] = cloud ? "" : PlayerID;

        // Afterwards the document cannot be reached from here any more.
        if (cloud)
            await Save();
        var reply = await OlvixApi.SendRequest(
            new Request<ConnectResponse>(endpoint + (cloud ? "-cloud" : "-device"), data) { DataKey = OlvixApi.InstallationID });
        if (reply is not { Success: true, Data.PlayerKey: { Length: > 0 } player })
            return null;
        if (cloud)
            PlayerID = player;
        else
        {
            // The service has stored them too, but the next upload would take them away again.
            SetSocialPlatformId(provider, id);
            if (provider == SocialConnectProviderType.Discord)
                SetDiscordTokens(accessToken, refreshToken);
        }
        return player;
    }

    sealed class ConnectResponse
    {
        public string? PlayerKey { get; set; }
    }
}
