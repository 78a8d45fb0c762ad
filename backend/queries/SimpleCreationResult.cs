namespace Olvix;

/// A document that the service has made, and its id.
public sealed class SimpleCreationResult<T>
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("data")] public T? Data { get; set; }
}
