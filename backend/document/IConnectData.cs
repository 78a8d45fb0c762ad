namespace Olvix;

/// Asks the service to tie an account elsewhere to a player.
public interface IConnectData
{
    string Id { get; }

    /// The member of the document that holds it. The service does not read it: each of its endpoints knows its own.
    string IdFieldName { get; }

    /// Who gets the account. Empty to go on as the player who has it already.
    string PlayerKey { get; }
}

public sealed class FacebookConnectData(string id, string playerKey) : IConnectData
{
    [JsonProperty("FacebookId")] public string Id => id;
    [JsonProperty("FacebookIdField")] public string IdFieldName => nameof(BaseUserData.FacebookId);
    public string PlayerKey => playerKey;
}

public sealed class AppleConnectData(string id, string playerKey) : IConnectData
{
    [JsonProperty("AppleId")] public string Id => id;
    [JsonProperty("AppleIdField")] public string IdFieldName => nameof(BaseUserData.AppleId);
    public string PlayerKey => playerKey;
}

public sealed class DiscordConnectData(string id, string? accessToken, string? refreshToken, string playerKey) : IConnectData
{
    [JsonProperty("DiscordId")] public string Id => id;
    [JsonProperty("DiscordIdField")] public string IdFieldName => nameof(BaseUserData.DiscordId);
    [JsonProperty("DiscordAccessTokenField")] public string AccessTokenFieldName => nameof(BaseUserData.DiscordAccessToken);
    [JsonProperty("DiscordAccessToken")] public string? AccessToken => accessToken;
    [JsonProperty("DiscordRefreshTokenField")] public string RefreshTokenFieldName => nameof(BaseUserData.DiscordRefreshToken);
    [JsonProperty("DiscordRefreshToken")] public string? RefreshToken => refreshToken;
    public string PlayerKey => playerKey;
}

public sealed class ConnectResponseData
{
    [JsonProperty("PlayerKey")] public string? UserId { get; set; }
}
