namespace Engine;

/// What a server answered, its body exactly as it was sent. `Error` says why there is no good answer; status 0 means no answer at all.
public sealed record WebReply(int Status, byte[] Body, string? Error)
{
    internal IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public bool Ok => Error == null;

    public string? Header(string name) => Headers.GetValueOrDefault(name);
}
