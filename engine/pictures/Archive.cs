using System.IO.Compression;

namespace Engine;

/// The pictures, fonts and sounds that ship with the game, in one file beside the program.
public static class Archive
{
    static readonly Lazy<ZipArchive?> File = new(Open);

    /// In the order in which they were packed.
    public static IReadOnlyList<string> Names { get; } = File.Value?.Entries.Select(entry => entry.FullName).ToArray() ?? [];

    static readonly HashSet<string> Known = [.. Names];

    public static bool Has(string name) => Known.Contains(name);

    /// Null when there is nothing of this name.
    public static byte[]? Read(string name)
    {
        if (File.Value is not { } archive)
            return null;
        lock (archive)
        {
            if (archive.GetEntry(name) is not { } entry)
                return null;
            var bytes = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    static ZipArchive? Open()
    {
        var path = Path.Combine(AppContext.BaseDirectory, "art.zip");
        if (System.IO.File.Exists(path))
            return ZipFile.OpenRead(path);
        Log.Error("art.zip is missing beside the program: there are no pictures, fonts and sounds.");
        return null;
    }
}
