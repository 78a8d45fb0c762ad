using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Workshop;

/// The code that makes a kind of piece belongs to its recipe: whoever changes it gets new pictures.
static class Sources
{
    static readonly ConcurrentDictionary<string, string> Hashes = [];

    /// A hash of all source files in this folder of the project.
    public static string Of(string folder) => Hashes.GetOrAdd(folder, Hash);

    static string Hash(string folder)
    {
        var program = typeof(Sources).Assembly;
        var files = program.GetManifestResourceNames().Where(name => name.Replace('\\', '/').StartsWith(folder + "/")).Order(StringComparer.Ordinal).ToArray();
        if (files.Length == 0)
            throw new Fault($"There is no code in art/{folder}.");
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in files)
        {
            using var source = new BinaryReader(program.GetManifestResourceStream(file)!);
            hash.AppendData(source.ReadBytes((int)source.BaseStream.Length));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
