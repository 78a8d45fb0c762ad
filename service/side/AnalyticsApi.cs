using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.WebUtilities;

namespace Wendlow.Server;

/// Writes down what games report about themselves, which only the developer reads. A player's wish to be forgotten comes this way, too.
sealed class AnalyticsApi(Settings settings, Documents documents, Doors doors, TimeProvider clock, ServiceLog log, Action<string>? forget)
{
    public const string Collection = "events";

    const int MostEvents = 10000, LongestForm = 16 << 10;

    static readonly string[] Events =
        ["log_event.php", "log_json_event.php", "realtime_ad_revenue.php", "session_started.php", "session_ended.php", "provider_event.php"];

    public Task Answer(HttpContext http)
    {
        http.Response.ContentType = "application/json";
        return doors.Enter(
            ContentWire.Address(http), async () => await http.Response.Body.WriteAsync(Json.Write(await Answer(http.Request))), http.RequestAborted);
    }

    async Task<object> Answer(HttpRequest request)
    {
        var word = (string?)request.RouteValues["endpoint"] ?? "";
        try
        {
            return Answer(word, Fields(request, Encoding.UTF8.GetString((await Bodies.Read(request)).Span)));
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            return new { success = false, code = (int)Refusals.Explain(e, "analytics " + word, log) };
        }
    }

    object Answer(string word, SortedDictionary<string, string> fields)
    {
        if (word == "save_player.php")
            return new { success = true, player_id = PlayerId(Field(fields, "device_id")) };
        if (word == "get-purchaser-state.php")
            return new { success = true, data = new { last_purchase_ts = 0, total_price_sek = 0, purchase_count = 0, payer_group = 0 } };
        if (word == "request_account_deletion.php")
            return new { success = new AccountDeletion(documents, clock, forget).Delete(Field(fields, "game_player_id"), DeviceOf(fields)) };
        if (!Events.Contains(word))
            throw new Refusal(Refused.UnknownEndpoint, "there is no such endpoint");
        fields["event"] = word;
        documents.Append(Collection, new(fields.Select(it => KeyValuePair.Create<string, JsonNode?>(it.Key, it.Value))), MostEvents);
        return new { success = true };
    }

    /// The signature covers all values in the order of their names.
    SortedDictionary<string, string> Fields(HttpRequest request, string form)
    {
        Limits.AtMost(LongestForm, form.Length, "characters in a report");
        var fields = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var (name, value) in QueryHelpers.ParseQuery(form))
            fields[name] = value.ToString();
        var signed = settings.AnalyticsSecret + string.Concat(fields.Values) + settings.AnalyticsSecret;
        var signature = Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(signed)));
        if (request.Query["auth"] != signature || !fields.Remove("token", out var token) || token != settings.AnalyticsToken)
            throw new Refusal(Refused.WronglySigned, "the signature is wrong");
        return fields;
    }

    static string Field(SortedDictionary<string, string> fields, string name) =>
        fields.GetValueOrDefault(name) ?? throw new Refusal(Refused.Unreadable, $"{name} is missing");

    static string DeviceOf(SortedDictionary<string, string> fields) => $"{Field(fields, "device_id")}_{Field(fields, "advertising_id")}";

    /// A device is always the same player here.
    static string PlayerId(string device) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(device)), 0, 12);
}
