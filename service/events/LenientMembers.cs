namespace Wendlow.Server;

/// Reads members of documents that games have written. One player's odd value must not spoil the list of all.
static class LenientMembers
{
    public static string? Text(this JsonObject document, string name) => document[name] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    public static long Number(this JsonObject document, string name) => document[name] is JsonValue value && value.TryGetValue(out long number) ? number : 0;
}
