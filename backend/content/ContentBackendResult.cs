namespace Olvix;

/// What a content service answered. A refusal carries no data.
public sealed class ContentBackendResult<T>
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("code")] public int Code { get; set; }
    [JsonProperty("data")] public T? Data { get; set; }
}
