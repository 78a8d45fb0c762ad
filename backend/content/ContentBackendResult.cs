namespace Olvix;

/// What a content service answered. A refusal carries no data. Also a success may have a `Code` other than 0, such as for "not yet".
public sealed class ContentBackendResult<T>
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("code")] public int Code { get; set; }
    [JsonProperty("data")] public T? Data { get; set; }
}
