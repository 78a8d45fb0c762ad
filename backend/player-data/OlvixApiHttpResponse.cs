namespace Olvix;

/// What the player-data service answered. Without success there is no data.
public sealed class OlvixApiHttpResponse<T>
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("code")] public int Code { get; set; }

    /// The id of the record concerned. Our service names one at the start only: this installation.
    [JsonProperty("id")] public string? Id { get; set; }

    [JsonProperty("data")] public T? Data { get; set; }

    public static OlvixApiHttpResponse<T> Error() => new();

    /// From now on the questions about a T carry this id.
    public void Store()
    {
        if (!string.IsNullOrEmpty(Id) && ApiAttribute.EndpointOf(typeof(T)) is { } endpoint)
            DataKeys.Set(endpoint, Id);
    }
}
