using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Engine;

/// The pictures, fonts, sounds and other files that ship with the game, packed into `art.zip` beside the program.
public static partial class Archive
{
    static readonly (ZipArchive? File, string? Fault) Opened = Open();

    /// Why there are no pictures, fonts and sounds, if there are none.
    public static string? Fault => Opened.Fault;

    public static IReadOnlyList<string> Names { get; } = File?.Entries.Select(entry => entry.FullName).ToArray() ?? [];

    // Made of `Names`, so it must stand below.
    static readonly HashSet<string> Known = [.. Names];

    static ZipArchive? File => Opened.File;

    public static bool Has(string name) => Known.Contains(name);

    /// Null when there is nothing of this name. With `most`, only the first bytes; `pinned` ones never move in memory.
    public static byte[]? Read(string name, int most = int.MaxValue, bool pinned = false)
    {
        if (File is not { } archive)
            return null;
        lock (archive)
        {
            if (archive.GetEntry(name) is not { } entry)
                return null;
            var bytes = GC.AllocateUninitializedArray<byte>((int)Math.Min(entry.Length, most), pinned);
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    /// The name behind an address that ends in a file's checksum and its name, if the same file is in here: it need not be fetched.
    public static string? Behind(string? address) =>
        MarkAndName().Match(address ?? "") is { Success: true } match && match.Groups[2].Value is var name && Known.Contains(name)
            && File!.GetEntry(name)!.Crc32.ToString("x8") == match.Groups[1].Value ? name : null;

    static (ZipArchive? File, string? Fault) Open()
    {
        try
        {
            return (Files.Patiently(() => ZipFile.OpenRead(Path.Combine(AppContext.BaseDirectory, "art.zip"))), null);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return (null, $"art.zip cannot be read. {e.Message}");
        }
    }

    [GeneratedRegex("/([0-9a-f]{8})/(.+)$")]
    private static partial Regex MarkAndName();
}
