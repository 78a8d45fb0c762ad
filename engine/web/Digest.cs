using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// Digests of texts. They name files and stored keys, so every start and every machine must get the same.
public static class Digest
{
    /// Unless another encoding is given, of the text in UTF-8.
    public static string Sha1(string text, bool upper = false, Encoding? encoding = null) =>
        Hex(SHA1.HashData((encoding ?? Encoding.UTF8).GetBytes(text)), upper);

    public static string Sha256(string text, bool upper = false) => Hex(SHA256.HashData(Encoding.UTF8.GetBytes(text)), upper);

    public static string Md5(string text, bool upper = false) => Hex(MD5.HashData(Encoding.UTF8.GetBytes(text)), upper);

    /// A number that stands for the text everywhere; the runtime's own text hash differs from start to start.
    public static int Number(string text) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static string Hex(byte[] digest, bool upper) => upper ? Convert.ToHexString(digest) : Convert.ToHexStringLower(digest);
}
