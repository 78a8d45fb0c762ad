namespace Engine;

public enum MediaPathType
{
    AbsolutePathOrURL,

    /// A name in the game's archive.
    Shipped,
}

/// Where the file of a film lies.
public sealed record MediaPath(string Path, MediaPathType Type = MediaPathType.AbsolutePathOrURL)
{
    /// Null when it cannot be had.
    internal async Task<byte[]?> Read()
    {
        if (Type == MediaPathType.Shipped)
            return Archive.Read(Path);
        if (Path.Contains("://"))
            return await Web.Send(new(Path), Game.RunToken) is { Ok: true } reply ? reply.Body : null;
        try
        {
            return await Files.Read(Path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }
}

/// Names a film, wherever its file lies now.
public sealed class MediaReference(MediaPath? mediaPath)
{
    public MediaPath? MediaPath { get; set; } = mediaPath;
}
