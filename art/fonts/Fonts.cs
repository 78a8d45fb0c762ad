using System.Buffers.Binary;
using System.IO.Compression;

namespace Workshop;

/// The letters of all texts. Text shapers cannot read packed fonts, so they ship unpacked.
static class Fonts
{
    const string Package = "@fontsource/baloo-2";

    /// The plain Latin letters come first: texts are laid with the first file, and only what it lacks is looked for in the others.
    public static IEnumerable<Piece> All(Packages packages) =>
        from set in new[] { "latin", "latin-ext", "vietnamese", "devanagari" }
        from weight in new[] { 600, 700, 800 }
        let file = packages.Find(Package, $"files/baloo-2-{set}-{weight}-normal.woff")
        select new Piece($"fonts/baloo-2-{set}-{weight}.ttf", $"{packages.Version(Package)} {Sources.Of("fonts")}", () => Unpack(File.ReadAllBytes(file)));

    /// The table of contents begins at byte 44 of a packed font, 20 bytes an entry, and at byte 12 of an unpacked one, 16 bytes an entry.
    static byte[] Unpack(byte[] woff)
    {
        int Number(int at) => BinaryPrimitives.ReadInt32BigEndian(woff.AsSpan(at));
        int tables = BinaryPrimitives.ReadUInt16BigEndian(woff.AsSpan(12)), end = 12 + 16 * tables;
        var font = new byte[Number(16)];
        woff.AsSpan(4, 4).CopyTo(font);
        woff.AsSpan(12, 2).CopyTo(font.AsSpan(4));
        for (var i = 0; i < tables; i++)
        {
            int entry = 44 + 20 * i, packed = Number(entry + 8), length = Number(entry + 12);
            var head = font.AsSpan(12 + 16 * i, 16);
            woff.AsSpan(entry, 4).CopyTo(head);
            woff.AsSpan(entry + 16, 4).CopyTo(head[4..]);
            BinaryPrimitives.WriteInt32BigEndian(head[8..], end);
            BinaryPrimitives.WriteInt32BigEndian(head[12..], length);
            using var data = new MemoryStream(woff, Number(entry + 4), packed);
            using Stream table = packed < length ? new ZLibStream(data, CompressionMode.Decompress) : data;
            table.ReadExactly(font, end, length);
            end += (length + 3) & ~3;
        }
        return font;
    }
}
