/*
 * Carries the JSON bodies that `SocialConnectDiscordProvider` posts to exchange, refresh and
 * revoke tokens, and the one reply type that `Post` reads for all three. The names in the
 * attributes are what goes over the wire, so a property can be renamed freely but its string
 * cannot.
 */
namespace Wendlow;

/// The records of the token service. They are classes, since a record would print its secrets.
public sealed class DiscordCodeExchangeRequest
{
    [JsonProperty("code")] public string? Code { get; set; }
    /// <summary>
    /// The secret half of the pair whose challenge went out with the authorization.
    /// </summary>
    [JsonProperty("code_verifier")] public string? CodeVerifier { get; set; }
    [JsonProperty("rurl")] public string? RedirectURL { get; set; }
    [JsonProperty("cid")] public string? ClientId { get; set; }
}

public sealed class DiscordCodeExchangeResponse
{
    /// <summary>
    /// May be missing in a reply; `UseTokens` then hands the client an empty token.
    /// </summary>
    [JsonProperty("access_token")] public string? AccessToken { get; set; }
    [JsonProperty("token_type")] public string? TokenType { get; set; }
    [JsonProperty("expires_in")] public int ExpiresIn { get; set; }
    [JsonProperty("refresh_token")] public string? RefreshToken { get; set; }
    [JsonProperty("scope")] public string? Scope { get; set; }
    [JsonProperty("error")] public string? Error { get; set; }
}

public sealed class DiscordTokenRefreshRequest
{
    [JsonProperty("refresh_token")] public string? RefreshToken { get; set; }
    [JsonProperty("cid")] public string? ClientId { get; set; }
}

public sealed class DiscordTokenRevokeRequest
{
    /// <summary>
    /// Holds an access or a refresh token: `Disconnect` posts one request for each.
    /// </summary>
    [JsonProperty("token")] public string? Token { get; set; }
    [JsonProperty("cid")] public string? ClientId { get; set; }
}
