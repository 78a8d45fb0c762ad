/*
 * Turns whole byte arrays into gzip and back, in memory.
 */
using System.IO.Compression;

namespace Olvix;

/// Packs and unpacks whole texts.
static class Gzip
{
    public static byte[] Pack(byte[] bytes)
    {
        var packed = new MemoryStream();
        // The inner stream must be closed before the bytes are taken, since only closing writes
        // the end of the gzip data.
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] Unpack(byte[] packed)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        var bytes = new MemoryStream();
        gzip.CopyTo(bytes);
        return bytes.ToArray();
    }
}
