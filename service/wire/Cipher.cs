using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Wendlow.Server;

/// Opens and closes the envelopes of both protocols: base64 around AES around, in requests, gzip.
sealed class Cipher(string secret)
{
    // The characters of the secret are the key material, not the bytes that they spell.
    readonly byte[] _key = SHA256.HashData(Encoding.ASCII.GetBytes(secret));

    public byte[] Open(ReadOnlySpan<byte> base64, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return Unpack(aes.DecryptCbc(Convert.FromBase64String(Encoding.ASCII.GetString(base64)), vector));
    }

    /// A reply, which travels without gzip.
    public byte[] Close(ReadOnlySpan<byte> json, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return Base64(aes.EncryptCbc(json, vector));
    }

    /// Not by way of a text, which would take twice as much memory.
    public static byte[] Base64(byte[] bytes)
    {
        var text = new byte[System.Buffers.Text.Base64.GetMaxEncodedToUtf8Length(bytes.Length)];
        System.Buffers.Text.Base64.EncodeToUtf8(bytes, text, out _, out _);
        return text;
    }

    static byte[] Unpack(byte[] packed)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        var text = new MemoryStream();
        Span<byte> part = stackalloc byte[4096];
        for (int read; (read = gzip.Read(part)) > 0;)
        {
            // A small file can hold gigabytes of zeros.
            Limits.AtMost(Limits.LargestCall, (int)text.Length + read, "bytes in a call");
            text.Write(part[..read]);
        }
        return text.ToArray();
    }
}
