using System.Security.Cryptography;
using System.Text;

namespace Olvix;

/// A question on its way to the player-data service: signed once, closed anew for each attempt, and able to open its answer.
sealed class SignedCall(OlvixApiSettings settings, string method, string endpoint, string dataKey, string json)
{
    const string NoData = "null";

    readonly Cipher _cipher = new(settings.ApiSecret);
    readonly string _userAgent = Exchange.UserAgent;
    readonly string _version = App.Version;

    // What the clock on the wall shows; the service only checks that the signature was made for it.
    readonly string _seconds = DateTime.Now.ToUnixTimestamp().ToString();
    byte[] _vector = [];

    public WebCall Pack()
    {
        _vector = Cipher.NewVector();
        return new(settings.Address + endpoint)
        {
            Method = method,
            Seconds = settings.Timeout,
            Headers =
            [
                ("Content-Encoding", "gzip"),
                ("Accept-Encoding", "gzip"),
                ("Content-Type", "application/octet-stream"),
                ("User-Agent", _userAgent),
                ("payload-session", Convert.ToBase64String(_vector)),
                Exchange.Coded("Ravov-Version", _version),
                Exchange.Coded("Ravov-App", settings.ApplicationKey),
                Exchange.Coded("Ravov-Timestamp", _seconds),
                Exchange.Coded("Ravov-Token", Token()),
                .. dataKey == "" ? [] : new[] { Exchange.Coded("Ravov", dataKey) },
            ],
            Body = method == "GET" ? null : Encoding.ASCII.GetBytes(_cipher.Encrypt(Gzip.Pack(Encoding.UTF8.GetBytes(json)), _vector)),
        };
    }

    /// The JSON text of the answer.
    public string Open(WebReply reply)
    {
        var body = reply.Header("Content-Encoding") == "gzip" ? Gzip.Unpack(reply.Body) : reply.Body;
        var text = Encoding.UTF8.GetString(body);
        try
        {
            return Encoding.UTF8.GetString(reply.Header("Mixed-Ravov") == "True" ? _cipher.Decrypt(text, _vector) : Convert.FromBase64String(text));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            // Its first letters would tell more, but may be those of a secret.
            Log.Error($"Failed to decrypt response of {text.Length} characters: {e.Message}");
            return text;
        }
    }

    string Token() => Digest.Sha1(
        settings.FirstSalt + _version + endpoint + settings.ApplicationKey + settings.SecondSalt + dataKey + (json == NoData ? "" : json) + _seconds);
}
