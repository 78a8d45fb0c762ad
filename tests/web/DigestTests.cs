/*
 * Compares digests and string hashes with fixed values, so that a change in encoding, letter case
 * or algorithm shows up.
 */
using System.Text;

namespace Tests;

public sealed class DigestTests
{
    [Fact]
    public void Digests_are_the_same_on_every_machine()
    {
        Assert.Equal("A9993E364706816ABA3E25717850C26C9CD0D89D", Digest.Sha1("abc", upper: true));
        // In Latin-1 "é" is the single byte E9. UTF-8 would make it two bytes and the digest
        // another.
        Assert.Equal("1599E9FA41EC68C80230491902786BEE889F5BCB", "é".SHA1(Encoding.Latin1));
        Assert.Equal("e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855", Digest.Sha256(""));
        Assert.Equal("900150983cd24fb0d6963f7d", Digest.Md5("abc")[..24]);
        Assert.Equal(-1089046342, Digest.Number("abc"));
        Assert.Equal(1120186595, Digest.Number(""));
        Assert.Equal(1099313834, "abc".GetStableHashCode());
    }
}
