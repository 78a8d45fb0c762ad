using System.Text.Encodings.Web;
using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// How the service reads and writes JSON: members keep their names, text stays readable.
static class Json
{
    /// What a game sends goes to others inside answers, which add levels of their own.
    const int Levels = 64, LevelsSent = 32;

    public static readonly JsonSerializerOptions Plain = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        MaxDepth = Levels,
    };

    /// Leaves out what is null. Clients read a number that is null as a broken reply.
    public static readonly JsonSerializerOptions Sparse = new(Plain) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    public static readonly JsonSerializerOptions Indented = new(Plain) { WriteIndented = true };

    static readonly JsonDocumentOptions Strict = new() { MaxDepth = LevelsSent, AllowDuplicateProperties = false };

    public static byte[] Write(object? value, JsonSerializerOptions? options = null) => JsonSerializer.SerializeToUtf8Bytes(value, options ?? Plain);

    /// An object or null; anything else is no request and no document.
    public static JsonObject? ReadObject(ReadOnlySpan<byte> json) => JsonNode.Parse(json, null, Strict) switch
    {
        null => null,
        JsonObject read => read,
        _ => throw new JsonException("Not an object"),
    };
}
