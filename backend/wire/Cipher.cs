using System.Security.Cryptography;
using System.Text;

namespace Olvix;

/// Hides what travels to the services and back: AES under a secret that both sides know, written as base64.
sealed class Cipher(string secret)
{
    const int VectorLength = 16;

    // The characters of the secret are the key material, not the bytes that they spell.
    readonly byte[] _key = SHA256.HashData(Encoding.ASCII.GetBytes(secret));

    /// Every text starts with another vector, so that equal texts look different.
    public static byte[] NewVector() => RandomNumberGenerator.GetBytes(VectorLength);

    public string Encrypt(byte[] bytes, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return Convert.ToBase64String(aes.EncryptCbc(bytes, vector));
    }

    public byte[] Decrypt(string base64, byte[] vector)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return aes.DecryptCbc(Convert.FromBase64String(base64), vector);
    }
}
