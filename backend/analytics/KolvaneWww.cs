using System.Text;

namespace Olvix;

/// The way to the analytics service: one signed form a call, never repeated. Whatever goes wrong ends in the log.
public sealed class KolvaneWww(KolvaneWww.WWWConfig config)
{
    static readonly PerRun<string> OwnUrl = new(() => "");

    string? _playerId = config.PlayerId;

    /// Where the service is, with a slash at the end.
    public static string ApiUrl
    {
        get => OwnUrl.Value;
        set => OwnUrl.Value = Wire.WithSlash(value);
    }

    public static string CalculateSHA1(string? text, Encoding encoding) => text.SHA1(encoding);

    public void SetPlayerId(string playerId) => _playerId = playerId;

    /// The answer, also one that reports an error; none when there is none that can be read.
    /// The player's id and the configured token are added to `parameters`; the argument `token` plays no part.
    public async Task<JObject?> Post(string url, Dictionary<string, string?>? parameters = null, CancellationToken token = default)
    {
        var fields = Complete(parameters ?? []);
        url += $"{(url.Contains('?') ? '&' : '?')}auth={Sign(fields)}";
        var label = url[(url.LastIndexOf('/') + 1)..];
        var reply = await Web.Send(new(config.APIURL + url)
        {
            Method = "POST",
            Headers = [("Content-Type", FormText.ContentType)],
            Body = Encoding.UTF8.GetBytes(FormText.Write(fields)),
        }, Game.RunToken);
        if (reply.Ok)
            return Read(Encoding.UTF8.GetString(reply.Body), label);
        Log.Error($"Kolvane: No answer from {label}. {reply.Error}");
        return null;
    }

    public void TryLog(string message)
    {
        if (config.Logging)
            Log.Error(message);
    }

    List<KeyValuePair<string, string>> Complete(Dictionary<string, string?> parameters)
    {
        if (!string.IsNullOrEmpty(_playerId))
            parameters["cached_player_id"] = _playerId;
        parameters["token"] = config.Token;
        return [.. parameters.Where(it => it.Value != null).Select(it => KeyValuePair.Create(it.Key, it.Value!))];
    }

    // Ordinal, so that the player's language cannot change the signature.
    string Sign(IEnumerable<KeyValuePair<string, string>> fields)
    {
        var values = string.Concat(fields.OrderBy(it => it.Key, StringComparer.Ordinal).Select(it => it.Value));
        return CalculateSHA1(config.Secret + values + config.Secret, Encoding.UTF8).ToLowerInvariant();
    }

    JObject? Read(string text, string label)
    {
        if (text.Trim() is "" or "null")
        {
            TryLog($"Kolvane: Unparceable json from {label}. {text}");
            return null;
        }
        try
        {
            var result = Json.Tree(text) as JObject ?? throw new JsonException("The answer is no object.");
            if (result["error"] is { Type: not JTokenType.Null } error)
                TryLog($"Kolvane: Error received from {label}. {error}");
            return result;
        }
        catch (JsonException e)
        {
            TryLog($"Kolvane: Error received from {label}. {text}\n\n{e.Message}");
            return null;
        }
    }

    /// The token travels with each call, the secret only signs it.
    public readonly record struct WWWConfig(string? PlayerId, string Token, string Secret, bool Logging, string APIURL)
    {
        /// Only the address: whatever is printed ends in a log one day.
        public override string ToString() => APIURL;
    }
}
