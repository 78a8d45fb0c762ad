using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Workshop;

/// What a piece is made of belongs to its recipe, code as well as pictures: whoever changes it gets a new one.
static class Sources
{
    static readonly ConcurrentDictionary<string, string> Hashes = [];

    /// A hash of all source files in this folder of the project.
    public static string Of(string folder) => Hashes.GetOrAdd(folder, Hash);

    /// A hash of pictures that another one shows.
    public static string Of(IEnumerable<byte[]> files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in files)
            hash.AppendData(file);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    static string Hash(string folder)
    {
        var program = typeof(Sources).Assembly;
        var files = program.GetManifestResourceNames().Where(name => name.Replace('\\', '/').StartsWith(folder + "/")).Order(StringComparer.Ordinal).ToArray();
        if (files.Length == 0)
            throw new Fault($"There is no code in art/{folder}.");
        return Of(files.Select(file =>
        {
            using var source = new BinaryReader(program.GetManifestResourceStream(file)!);
            return source.ReadBytes((int)source.BaseStream.Length);
        }));
    }
}
