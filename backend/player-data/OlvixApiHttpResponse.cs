namespace Olvix;

/// What the player-data service answered. Without success there is no data.
public sealed class OlvixApiHttpResponse<T>
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("code")] public int Code { get; set; }

    /// Only the start-up call gets one: the id of this installation.
    [JsonProperty("id")] public string? Id { get; set; }

    [JsonProperty("data")] public T? Data { get; set; }
}
