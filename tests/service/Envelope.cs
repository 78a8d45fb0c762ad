/*
 * Builds signed and encrypted requests for the player data path and reads the replies. Call signs
 * the clear JSON, then closes it as the body; Headers alone lets a test bring its own token. The
 * caller supplies the vector, which travels in a header, and must keep it for Open.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Wendlow.Content;

namespace Tests.Service;

/// Packs calls as a game does and opens the answers. Written apart from both sides, so that a change in one of them is noticed.
sealed class Envelope(Connection connection)
{
    const string Version = "1.0.0";

    /// <summary>
    /// SHA-256 gives 32 bytes, which makes this an AES-256 key.
    /// </summary>
    readonly byte[] _key = SHA256.HashData(Encoding.ASCII.GetBytes(connection.ApiSecret));

    /// <summary>
    /// The parts follow each other without separators, so their order is fixed. A null json adds
    /// nothing.
    /// </summary>
    public string Token(string endpoint, string? json, string id, long seconds) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(
        $"{connection.FirstSalt}{Version}{endpoint}{connection.ApplicationKey}{connection.SecondSalt}{id}{json}{seconds}")));

    /// A whole call, signed for this second.
    public HttpRequestMessage Call(HttpMethod method, string endpoint, string? json, string id, long seconds, byte[] vector)
    {
        var call = Headers(method, endpoint, Token(endpoint, json, id, seconds), id, seconds, vector);
        if (json != null)
            call.Content = new StringContent(Close(Encoding.UTF8.GetBytes(json), vector));
        return call;
    }

    public HttpRequestMessage Headers(HttpMethod method, string endpoint, string token, string id, long seconds, byte[] vector)
    {
        var call = new HttpRequestMessage(method, $"{connection.Address}{Connection.PlayerDataPath}/{Uri.EscapeDataString(endpoint)}");
        call.Headers.Add("payload-session", Convert.ToBase64String(vector));
        call.Headers.Add("Ravov-Version", Base64(Version));
        call.Headers.Add("Ravov-App", Base64(connection.ApplicationKey));
        call.Headers.Add("Ravov-Timestamp", Base64(seconds.ToString()));
        call.Headers.Add("Ravov-Token", Base64(token));
        // Without an id the header is left out, and the token has nothing in that place either.
        if (id != "")
            call.Headers.Add("Ravov", Base64(id));
        return call;
    }

    public string Close(byte[] json, byte[] vector)
    {
        var packed = new MemoryStream();
        // The stream must be closed before ToArray, as gzip writes its last bytes on closing.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(json);
        return Encrypt(packed.ToArray(), vector);
    }

    public string Encrypt(byte[] packed, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return Convert.ToBase64String(aes.EncryptCbc(packed, vector));
    }

    /// <summary>
    /// Base64 is undone in both cases, but nothing is unzipped: replies are not compressed as calls
    /// are.
    /// </summary>
    public JsonNode Open(string body, bool encrypted, byte[] vector)
    {
        var bytes = Convert.FromBase64String(body);
        using var aes = Aes.Create();
        aes.Key = _key;
        return JsonNode.Parse(encrypted ? aes.DecryptCbc(bytes, vector) : bytes)!;
    }

    public static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
}
