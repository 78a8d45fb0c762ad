namespace Wendlow.Server;

/// Reads members of documents that games have written. One player's odd value must not spoil the list of all.
static class LenientMembers
{
    public static string? Text(this JsonObject document, string name) => document[name] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    /// A number that was read from the file is found as a long; one that the service has just put in as an int, only as an int.
    public static long Number(this JsonObject document, string name) => document[name] is not JsonValue value ? 0
        : value.TryGetValue(out long number) ? number
        : value.TryGetValue(out int justWritten) ? justWritten
        : 0;

    public static int Whole(this JsonObject document, string name) => int.CreateSaturating(document.Number(name));
}
