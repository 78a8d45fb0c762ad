namespace Engine;

/// One question to a server.
public sealed record WebCall(string Address)
{
    public string Method { get; init; } = "GET";

    /// Sent as they stand and in this order, but those that describe a body after all others.
    public IReadOnlyList<(string Name, string Value)> Headers { get; init; } = [];

    public byte[]? Body { get; init; }

    /// For the whole exchange; 0 waits as long as it takes.
    public float Seconds { get; init; } = 15;

    /// The body of a good answer goes into this file instead of the reply.
    public string? ToFile { get; init; }

    /// Told 0 to 1 while the body arrives, if the server says how long it is.
    public Action<float>? Progress { get; init; }
}
