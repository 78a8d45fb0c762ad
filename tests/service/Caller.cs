using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Wendlow.Content;

namespace Tests.Service;

/// A game as the service sees it: signs, packs and encrypts its calls, and opens the answers.
sealed class Caller(World world, Connection connection)
{
    readonly byte[] _key = SHA256.HashData(Encoding.ASCII.GetBytes(connection.ApiSecret));

    public string Installation { get; set; } = "";
    public string Player { get; private set; } = "";
    public long Seconds { get; set; } = 1767225600;

    static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// First start: makes or finds the player.
    public async Task<Caller> Start()
    {
        var reply = await Post("startup", """{"DeviceId":"d","PlayerKey":null}""", Installation);
        Installation = (string)reply["id"]!;
        Player = (string)reply["data"]!["PlayerKey"]!;
        return this;
    }

    public Task<JsonNode> Get(string endpoint, string id = "") => Send(HttpMethod.Get, endpoint, null, id);

    public Task<JsonNode> Post(string endpoint, string json, string id = "") => Send(HttpMethod.Post, endpoint, json, id);

    public Task<JsonNode> Save(string json) => Post("player-data", json, Player);

    async Task<JsonNode> Send(HttpMethod method, string endpoint, string? json, string id)
    {
        Seconds++;
        var vector = RandomNumberGenerator.GetBytes(16);
        var request = Request(method, endpoint, Token(endpoint, json, id), vector, id);
        if (json != null) request.Content = new StringContent(Close(Encoding.UTF8.GetBytes(json), vector));
        return Open(await Answer(request), vector);
    }

    public string Token(string endpoint, string? json, string id = "") => Convert.ToHexStringLower(SHA1.HashData(
        Encoding.UTF8.GetBytes($"{connection.FirstSalt}1.0.0{endpoint}{connection.ApplicationKey}{connection.SecondSalt}{id}{json}{Seconds}")));

    public HttpRequestMessage Request(HttpMethod method, string endpoint, string token, byte[] vector, string id = "")
    {
        var request = new HttpRequestMessage(method, world.Connection.Address + "wendlow/" + endpoint);
        request.Headers.Add("payload-session", Convert.ToBase64String(vector));
        request.Headers.Add("Ravov-Version", Base64("1.0.0"));
        request.Headers.Add("Ravov-App", Base64(connection.ApplicationKey));
        request.Headers.Add("Ravov-Timestamp", Base64(Seconds.ToString()));
        request.Headers.Add("Ravov-Token", Base64(token));
        if (id != "") request.Headers.Add("Ravov", Base64(id));
        return request;
    }

    /// The body with the header that marks it as encrypted. Whatever was wrong, the status is 200.
    public async Task<(bool Encrypted, string Body)> Answer(HttpRequestMessage request)
    {
        using var response = await world.Http.SendAsync(request);
        Assert.Equal(HttpStatusCode.OK, response.StatusCode);
        return (response.Headers.TryGetValues("Mixed-Ravov", out var marks) && marks.Single() == "True", await response.Content.ReadAsStringAsync());
    }

    public JsonNode Open((bool Encrypted, string Body) answer, byte[] vector)
    {
        var bytes = Convert.FromBase64String(answer.Body);
        using var aes = Aes.Create();
        aes.Key = _key;
        return JsonNode.Parse(answer.Encrypted ? aes.DecryptCbc(bytes, vector) : bytes)!;
    }

    public string Close(byte[] json, byte[] vector)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(json);
        return Encrypt(packed.ToArray(), vector);
    }

    public string Encrypt(byte[] packed, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return Convert.ToBase64String(aes.EncryptCbc(packed, vector));
    }
}
