using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Olvix;

/// Hashes, packs and hides what travels to the services and back.
public static class Encryption
{
    const int VectorLength = 16;
    const int ChunkLength = 16384;

    /// In upper case.
    public static string Sha1(string text) => text.SHA1(Encoding.UTF8);

    /// Many rounds, so that guessing a text takes long.
    public static string Sha1WithSalt(string text, byte[] salt) =>
        ByteArrayToHexString(Rfc2898DeriveBytes.Pbkdf2(text, salt, iterations: 65536, HashAlgorithmName.SHA1, outputLength: 16));

    public static string ByteArrayToHexString(byte[] bytes) => Convert.ToHexString(bytes);

    /// A last digit without a partner is left out.
    public static byte[] StringToByteArray(string hex) => Convert.FromHexString(hex.AsSpan(0, hex.Length / 2 * 2));

    /// Every text starts with another vector, so that equal texts look different.
    public static byte[] SecuredRandom() => RandomNumberGenerator.GetBytes(VectorLength);

    public static byte[] CompressWithGzip(byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] ReadCompressedDataWithGzip(byte[] packed)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        return ReadFully(gzip);
    }

    public static byte[] ReadFully(Stream stream)
    {
        var bytes = new MemoryStream();
        stream.CopyTo(bytes, ChunkLength);
        return bytes.ToArray();
    }

    public static string EncryptString(byte[] plain, byte[] secret, byte[] vector) => Encrypt(plain, SHA256.HashData(secret), vector);

    public static byte[] DecryptString(string base64, byte[] secret, byte[] vector) =>
        Decrypt(Convert.FromBase64String(base64), SHA256.HashData(secret), vector);

    /// Returns base64.
    public static string Encrypt(byte[] plain, byte[] key, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(plain, vector));
    }

    public static byte[] Decrypt(byte[] encrypted, byte[] key, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return aes.DecryptCbc(encrypted, vector);
    }

    /// For texts that the game itself opens again, with `DecryptAndUnzipData`. The services read only what `Seal` has made.
    public static string EncryptAndGzipData(string text, byte[] vector) =>
        Convert.ToBase64String(CompressWithGzip(Encoding.UTF8.GetBytes(EncryptString(Encoding.UTF8.GetBytes(text), ContentBackend.Key, vector))));

    public static string DecryptAndUnzipData(string base64, byte[] vector)
    {
        var encrypted = Encoding.UTF8.GetString(ReadCompressedDataWithGzip(Convert.FromBase64String(base64)));
        return Encoding.UTF8.GetString(DecryptString(encrypted, ContentBackend.Key, vector));
    }

    /// The body of a request, in both protocols.
    internal static string Seal(string json, byte[] secret, byte[] vector) => EncryptString(CompressWithGzip(Encoding.UTF8.GetBytes(json)), secret, vector);
}
