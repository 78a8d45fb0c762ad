namespace Olvix;

/// Ids that every machine finds by itself from the same text, so that players meet in a document that nobody has made for them.
public static class ObjectIdGenerator
{
    public static string FromString(string input) => Digest.Md5(input)[..24];
}
