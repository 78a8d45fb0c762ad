using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Wendlow.Server;

/// Speaks with the player-data client: takes calls out of their envelope, checks who signed them, and closes the answers.
sealed class PlayerWire(Settings settings, Documents documents, TimeProvider clock, ServiceLog log)
{
    const int VectorLength = 16;

    /// Of one machine, at once.
    const int MostCalls = 8;

    /// In bytes of JSON. Others wait while so much is read and stored, so a guest who sends it keeps her place for a moment longer.
    const int VeryLarge = 64 << 10;

    static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    /// Of one machine, at once. Each takes a processor.
    static readonly int MostSearches = Math.Max(1, Environment.ProcessorCount / 4);

    readonly Cipher _cipher = new(settings.ApiSecret);
    readonly ConcurrentDictionary<string, Repeats> _repeats = [];
    readonly Doors _doors = new(MostCalls), _searchDoors = new(MostSearches);
    readonly Turns _turns = new();
    readonly Dictionary<string, Endpoint> _endpoints = [];

    /// Before each call is answered, outside its transaction: for what must have happened by now.
    public event Action? Calling;

    /// Each is known by method and name, as in "GET time".
    public void Add(Dictionary<string, Endpoint> endpoints)
    {
        foreach (var (name, endpoint) in endpoints)
            _endpoints.Add(name, endpoint);
    }

    /// Who has no key is turned away before anything is read.
    public async Task Answer(HttpContext http)
    {
        var name = $"{http.Request.Method} {http.Request.RouteValues["endpoint"]}";
        string machine;
        Endpoint endpoint;
        try
        {
            machine = settings.MachineOf(Header(http.Request, "Ravov-App")) ?? throw new Refusal(Refused.WronglySigned, "the machine is unknown");
            endpoint = _endpoints.GetValueOrDefault(name) ?? throw new Refusal(Refused.UnknownEndpoint, "there is no such endpoint");
        }
        catch (Exception e) when (e is Refusal or FormatException)
        {
            await Write(http.Response, Refuse(e, name), null);
            return;
        }
        await (endpoint.Searches ? _searchDoors : _doors).Enter(machine, async () =>
        {
            var (answer, vector, size) = await Read(http.Request, name, machine, endpoint);
            await Write(http.Response, answer, vector);
            if (size < VeryLarge || machine == Settings.ThisMachine)
                return;
            await http.Response.CompleteAsync();
            await Task.Delay(Rest);
        }, http.RequestAborted);
    }

    /// A caller whose envelope could not be opened could not open ours.
    ValueTask Write(HttpResponse response, byte[] answer, byte[]? vector)
    {
        if (vector != null)
            response.Headers["Mixed-Ravov"] = "True";
        return response.Body.WriteAsync(vector == null ? Cipher.Base64(answer) : _cipher.Close(answer, vector));
    }

    async Task<(byte[] Answer, byte[]? Vector, int Size)> Read(HttpRequest request, string name, string machine, Endpoint endpoint)
    {
        byte[]? vector = null;
        var size = 0;
        try
        {
            var body = await Bodies.Read(request);
            var salt = Convert.FromBase64String(request.Headers["payload-session"].ToString());
            if (salt.Length != VectorLength)
                throw new Refusal(Refused.Unreadable, "the vector is missing");
            var json = body.IsEmpty ? "null"u8.ToArray() : _cipher.Open(body.Span, salt);
            vector = salt;
            size = json.Length;
            var token = Signature(request, json);
            var call = new Call(machine, Header(request, "Ravov"), Json.ReadObject(json));
            return (await _turns.Take(call, endpoint, () => Run(endpoint, token, call)), vector, size);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            return (Refuse(e, name), vector, size);
        }
    }

    byte[] Refuse(Exception error, string name) =>
        Json.Write(new { success = false, code = (int)Refusals.Explain(error, name, log), id = (string?)null, data = (object?)null });

    byte[] Run(Endpoint endpoint, string token, Call call)
    {
        var repeats = _repeats.GetOrAdd(call.Machine, _ => new(clock));
        // What was accepted once is not judged again.
        if (endpoint.Check is { } check && repeats.Find(token) == null)
            check(call);
        Calling?.Invoke();
        if (!endpoint.Writes)
            return Write(endpoint.Answer(call));
        lock (repeats)
        {
            if (repeats.Find(token) is { } known)
                return known;
            var answer = documents.Together(() => Write(endpoint.Answer(call)));
            repeats.Keep(token, answer);
            return answer;
        }
    }

    static byte[] Write(Reply reply) => Json.Write(new { success = true, code = reply.Code, id = reply.Id, data = reply.Data });

    // The time is part of the signature but never judged: clocks differ.
    string Signature(HttpRequest request, ReadOnlySpan<byte> json)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA1);
        Add(settings.FirstSalt + Header(request, "Ravov-Version") + request.RouteValues["endpoint"]);
        Add(Header(request, "Ravov-App") + settings.SecondSalt + Header(request, "Ravov"));
        if (!json.SequenceEqual("null"u8))
            hash.AppendData(json);
        Add(Header(request, "Ravov-Timestamp"));
        var token = Convert.ToHexStringLower(hash.GetHashAndReset());
        return Header(request, "Ravov-Token") == token ? token : throw new Refusal(Refused.WronglySigned, "the signature is wrong");

        void Add(string text) => hash.AppendData(Encoding.UTF8.GetBytes(text));
    }

    static string Header(HttpRequest request, string name) => Encoding.UTF8.GetString(Convert.FromBase64String(request.Headers[name].ToString()));
}
