using System.Security.Cryptography;
using System.Text;

namespace Wendlow.Server;

/// Speaks with the player-data client: takes calls out of their envelope, checks who signed them, and closes the answers.
sealed class PlayerWire(Settings settings, Documents documents, TimeProvider clock, ServiceLog log)
{
    const int VectorLength = 16;

    readonly Cipher _cipher = new(settings.ApiSecret);
    readonly Repeats _repeats = new(clock);
    readonly Turns _turns = new();
    readonly Dictionary<string, Endpoint> _endpoints = [];

    /// Before each call is answered, outside its transaction: for what must have happened by now.
    public event Action? Calling;

    /// Each is known by method and name, as in "GET time".
    public void Add(Dictionary<string, Endpoint> endpoints)
    {
        foreach (var (name, endpoint) in endpoints) _endpoints.Add(name, endpoint);
    }

    public async Task Answer(HttpContext http)
    {
        var (answer, vector) = await Read(http.Request);
        // A caller whose envelope could not be opened could not open ours.
        if (vector != null) http.Response.Headers["Mixed-Ravov"] = "True";
        await http.Response.WriteAsync(vector == null ? Convert.ToBase64String(answer) : _cipher.Close(answer, vector));
    }

    async Task<(byte[] Answer, byte[]? Vector)> Read(HttpRequest request)
    {
        var word = (string?)request.RouteValues["endpoint"] ?? "";
        var name = $"{request.Method} {word}";
        byte[]? vector = null;
        try
        {
            var body = await Bodies.Read(request);
            var salt = Convert.FromBase64String(request.Headers["payload-session"].ToString());
            if (salt.Length != VectorLength) throw new Refusal(Refused.Unreadable, "the vector is missing");
            var json = body.IsEmpty ? "null"u8.ToArray() : _cipher.Open(body.Span, salt);
            vector = salt;
            var (machine, token) = Signature(request, word, json);
            var call = new Call(machine, Header(request, "Ravov"), Json.ReadObject(json));
            if (!_endpoints.TryGetValue(name, out var endpoint)) throw new Refusal(Refused.UnknownEndpoint, "there is no such endpoint");
            return (await _turns.Take(call, endpoint, () => Run(endpoint, token, call), request.HttpContext.RequestAborted), vector);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            var code = (int)Refusals.Explain(e, name, log);
            return (Json.Write(new { success = false, code, id = (string?)null, data = (object?)null }), vector);
        }
    }

    byte[] Run(Endpoint endpoint, string token, Call call)
    {
        if (endpoint.Check is { } check && !IsRepeat(token)) check(call);
        Calling?.Invoke();
        if (!endpoint.Writes) return Write(endpoint.Answer(call));
        lock (_repeats)
        {
            if (_repeats.Find(token) is { } known) return known;
            var answer = documents.Together(() => Write(endpoint.Answer(call)));
            _repeats.Keep(token, answer);
            return answer;
        }
    }

    /// What was accepted once is not judged again.
    bool IsRepeat(string token) => _repeats.Find(token) != null;

    static byte[] Write(Reply reply) => Json.Write(new { success = true, code = reply.Code, id = reply.Id, data = reply.Data });

    // The time is part of the signature but never judged: clocks differ.
    (string Machine, string Token) Signature(HttpRequest request, string word, ReadOnlySpan<byte> json)
    {
        var key = Header(request, "Ravov-App");
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA1);
        Add(settings.FirstSalt + Header(request, "Ravov-Version") + word + key + settings.SecondSalt + Header(request, "Ravov"));
        if (!json.SequenceEqual("null"u8)) hash.AppendData(json);
        Add(Header(request, "Ravov-Timestamp"));
        var token = Convert.ToHexStringLower(hash.GetHashAndReset());
        if (settings.MachineOf(key) is { } machine && Header(request, "Ravov-Token") == token) return (machine, token);
        throw new Refusal(Refused.WronglySigned, "the signature is wrong");

        void Add(string text) => hash.AppendData(Encoding.UTF8.GetBytes(text));
    }

    static string Header(HttpRequest request, string name) => Encoding.UTF8.GetString(Convert.FromBase64String(request.Headers[name].ToString()));
}
