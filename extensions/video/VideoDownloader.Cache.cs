using System.Text;

namespace Olvix;

/// The folder in which fetched films lie, each under a digest of its address.
partial class VideoDownloader
{
    public static string CacheDirPath => Files.Data + "/VideosCache";

    /// Letters beyond ASCII count as question marks, as in the names of the files that lie there already.
    public static string GetMD5(string text) => Digest.Md5(Encoding.ASCII.GetString(Encoding.ASCII.GetBytes(text)), upper: true);

    public static string GetIdentifierFromURL(string url) => GetMD5(url);

    public static string GetFilePathFromIdentifier(string identifier) => CacheDirPath + "/" + identifier;

    public static bool IsVideoCached(string url) => IsVideoIdentifierCached(GetIdentifierFromURL(url));

    public static bool IsVideoIdentifierCached(string identifier) => File.Exists(GetFilePathFromIdentifier(identifier));

    public static void RemoveVideoFromCache(string url) => RemoveVideoFromCacheByIdentifier(GetIdentifierFromURL(url));

    public static void RemoveVideoFromCacheByIdentifier(string identifier)
    {
        if (IsVideoIdentifierCached(identifier))
            Delete(() => File.Delete(GetFilePathFromIdentifier(identifier)));
    }

    public static void ClearCache()
    {
        if (Directory.Exists(CacheDirPath))
            Delete(() => Directory.Delete(CacheDirPath, recursive: true));
    }

    /// A file that is in use must not keep a film from ending.
    static void Delete(Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log(LogLevel.Warning, "CACHE", e.Message);
        }
    }
}
