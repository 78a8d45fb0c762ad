using System.Security.Cryptography;
using System.Text;

namespace Wendlow.Server;

/// The small hosts beside the content that have nothing to remember.
static class SideApi
{
    const int TokenLength = 40, TokenSeconds = 7 * 24 * 60 * 60;

    /// Nobody's device can be reached from here, so nothing is delivered and no token ever turns out to be invalid.
    public static Dictionary<string, Func<Form, Reply>> Push => new()
    {
        ["send.php"] = _ => new(0),
        ["get_invalid_tokens.php"] = _ => new(Array.Empty<string>()),
    };

    /// The tokens open nothing: the id of a sign-in is its only proof. They let a game walk the whole way.
    public static Dictionary<string, Func<Form, Reply>> SignIn => new()
    {
        ["get_siwa_tokens.php"] = form => TokensFor(form, "authorization_code"),
        ["exchange.php"] = form => TokensFor(form, "code"),
        // Asked for at each start while she is signed in. The same token comes back, so her document stays as it is.
        ["refresh.php"] = form => TokensFor(form, "refresh_token", form.Text("refresh_token")),
        ["revoke.php"] = _ => Tokens(NewToken()),
    };

    static Reply TokensFor(Form form, string field, string? known = null) =>
        form.Text(field) != "" ? Tokens(known ?? NewToken()) : throw new Refusal(Refused.Unreadable, $"{field} is missing");

    static string NewToken() => RandomNumberGenerator.GetHexString(TokenLength, true);

    static Reply Tokens(string refreshToken) => new(new
    {
        access_token = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(refreshToken)))[..TokenLength],
        refresh_token = refreshToken,
        token_type = "Bearer",
        expires_in = TokenSeconds,
    });
}
