/*
 * Answers the content endpoints over HTTP. Plain, Encrypted and Push each tie a table of endpoints
 * to one way of reading fields, and the rest of the path is shared. The outer Answer waits for a
 * place among the caller's calls, and the inner one reads the body, gets the fields, runs the
 * endpoint and turns reply or failure into JSON bytes. The counts of added rows are shared by all
 * requests to one instance.
 */
using System.Collections.Concurrent;
using System.Text;
using Microsoft.AspNetCore.WebUtilities;

namespace Wendlow.Server;

/// Speaks with the content clients: takes plain or encrypted forms and answers in plain JSON.
sealed class ContentWire(Settings settings, Doors doors, ServiceLog log)
{
    readonly Cipher _cipher = new(settings.ContentKey);

    /// How many rows each address has added to each list.
    readonly ConcurrentDictionary<(string Address, string List), int> _added = [];

    /// Which fields a request has, once it has shown that it may ask.
    delegate JsonObject Read(HttpRequest request, ReadOnlySpan<byte> body);

    public RequestDelegate Plain(Dictionary<string, Func<Form, Reply>> endpoints) => http => Answer(http, endpoints, ReadPlain);

    public RequestDelegate Encrypted(Dictionary<string, Func<Form, Reply>> endpoints) => http => Answer(http, endpoints, ReadEncrypted);

    public RequestDelegate Push(Dictionary<string, Func<Form, Reply>> endpoints) => http => Answer(http, endpoints, ReadPush);

    /// Stands for the caller, since forms do not say who sends them.
    public static string Address(HttpContext http) => $"{http.Connection.RemoteIpAddress}";

    async Task Answer(HttpContext http, Dictionary<string, Func<Form, Reply>> endpoints, Read read)
    {
        var word = (string?)http.GetRouteValue("endpoint") ?? "";
        http.Response.ContentType = "application/json";
        // The place is held until the answer is written, so a slow reader keeps it. An aborted
        // request stops waiting for one.
        await doors.Enter(
            Address(http), async () => await http.Response.Body.WriteAsync(await Answer(http.Request, word, endpoints, read)), http.RequestAborted);
    }

    async Task<byte[]> Answer(HttpRequest request, string word, Dictionary<string, Func<Form, Reply>> endpoints, Read read)
    {
        try
        {
            var body = await Bodies.Read(request);
            // No web page can send this header to us, so none reaches the service through the player's browser.
            if (request.Headers["Ravov-V2"] != "True")
                throw new Refusal(Refused.NotAllowed, "it does not come from a game");
            // Fields are read before the endpoint is looked up, so a push with a wrong token is
            // refused as such even where the endpoint does not exist.
            var fields = read(request, body.Span);
            if (!endpoints.TryGetValue(word, out var endpoint))
                throw new Refusal(Refused.UnknownEndpoint, "there is no such endpoint");
            // Counts from 1 on each call. With a list of 200, `Form.Adds` lets 20 through and
            // refuses the 21st.
            var reply = endpoint(new(fields, $"{request.Scheme}://{request.Host}/",
                list => _added.AddOrUpdate((Address(request.HttpContext), list), 1, (_, count) => count + 1)));
            return Json.Write(new { success = true, code = reply.Code, data = reply.Data }, Json.Sparse);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // The status code is left alone, so a refusal shows only in the body. Without
            // `Sparse`, `data` is written as null.
            return Json.Write(new { success = false, code = (int)Refusals.Explain(e, $"{request.Method} {word}", log), data = (object?)null });
        }
    }

    static JsonObject ReadPlain(HttpRequest request, ReadOnlySpan<byte> body)
    {
        var fields = new JsonObject();
        // A repeated name is joined by commas: "a=1&a=2" gives "1,2", which `Form.Numbers` splits
        // again.
        foreach (var (name, value) in QueryHelpers.ParseQuery(Encoding.UTF8.GetString(body)))
            fields[name] = value.ToString();
        return fields;
    }

    JsonObject ReadEncrypted(HttpRequest request, ReadOnlySpan<byte> body)
    {
        var vector = Convert.FromBase64String(request.Headers["payload-session"].ToString());
        // Unlike form parsing, this leaves a plus sign as it is.
        var text = Uri.UnescapeDataString(Encoding.ASCII.GetString(body));
        // A JSON null counts as no fields; `Form.Text` reads only string values, so numbers must
        // come as strings.
        return Json.ReadObject(_cipher.Open(Encoding.ASCII.GetBytes(text), vector)) ?? [];
    }

    JsonObject ReadPush(HttpRequest request, ReadOnlySpan<byte> body) =>
        request.Headers["Ravov-Token"] == Base64(settings.PushToken) && request.Headers["Ravov-Secret"] == Base64(settings.PushSecret)
            ? ReadEncrypted(request, body)
            : throw new Refusal(Refused.WronglySigned, "token or secret is wrong");

    static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
}
