using System.Net;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Wendlow.Content;

namespace Tests.Service;

/// A game as the service sees it.
sealed class Caller(World world, Connection connection)
{
    static long _made;

    public Envelope Envelope { get; } = new(connection);
    public string Installation { get; set; } = "";
    public string Player { get; private set; } = "";

    /// Each begins at a second of its own: the service would take two equal starts for one and its repeat, and make only one player.
    public long Seconds { get; set; } = 1767225600 + Interlocked.Increment(ref _made);

    /// Finds the player, or makes one at the first start.
    public async Task<Caller> Start()
    {
        var reply = await Post("startup", """{"DeviceId":"d","PlayerKey":null}""", Installation);
        Installation = (string)reply["id"]!;
        Player = (string)reply["data"]!["PlayerKey"]!;
        return this;
    }

    public Task<JsonNode> Get(string endpoint, string id = "") => Send(HttpMethod.Get, endpoint, null, id);

    public Task<JsonNode> Post(string endpoint, string json, string id = "") => Send(HttpMethod.Post, endpoint, json, id);

    public Task<JsonNode> Save(string json)
    {
        var document = JsonNode.Parse(json)!.AsObject();
        document["Installation"] = Installation;
        return Post("player-data", document.ToJsonString(), Player);
    }

    /// The answer as it came. Whatever was wrong with the call, its status is 200.
    public async Task<(string Body, bool Encrypted)> Answer(HttpRequestMessage call)
    {
        using var response = await world.Http.SendAsync(call);
        Assert.Equal(HttpStatusCode.OK, response.StatusCode);
        return (await response.Content.ReadAsStringAsync(), response.Headers.TryGetValues("Mixed-Ravov", out var marks) && marks.Single() == "True");
    }

    async Task<JsonNode> Send(HttpMethod method, string endpoint, string? json, string id)
    {
        // The service could take a second equal call of the same second for a repeat of the first.
        Seconds++;
        var vector = RandomNumberGenerator.GetBytes(16);
        var (body, encrypted) = await Answer(Envelope.Call(method, endpoint, json, id, Seconds, vector));
        return Envelope.Open(body, encrypted, vector);
    }
}
