using System.Security.Cryptography;
using System.Text;

namespace Workshop;

/// What was made by an earlier build is taken from disk, so that one new name costs one new picture.
sealed class BuildCache(string folder)
{
    /// Each picture under way takes memory, so there are no more of them than can be drawn at once.
    static readonly ParallelOptions AtOnce = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

    readonly Dictionary<string, byte[]> _files = [];
    readonly HashSet<string> _used = [];

    public IReadOnlyDictionary<string, byte[]> Files => _files;

    public void Add(IEnumerable<Piece> pieces)
    {
        Directory.CreateDirectory(folder);
        var wanted = pieces.Select(piece => (piece, file: FileOf(piece))).ToArray();
        try
        {
            Parallel.ForEach(wanted.Where(it => !File.Exists(it.file)), AtOnce, it =>
            {
                File.WriteAllBytes(it.file + ".new", it.piece.Make());
                File.Move(it.file + ".new", it.file, true);
            });
        }
        catch (AggregateException all) when (all.InnerExceptions.OfType<Fault>().FirstOrDefault() is { } fault)
        {
            throw fault;
        }
        foreach (var (piece, file) in wanted)
        {
            _used.Add(file);
            _files.Add(piece.Name, File.ReadAllBytes(file));
        }
    }

    /// Throws away what no longer belongs to the game.
    public void Tidy()
    {
        foreach (var file in Directory.GetFiles(folder).Where(it => !_used.Contains(it)))
            File.Delete(file);
    }

    string FileOf(Piece piece)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(piece.Recipe));
        return Path.Combine(folder, $"{piece.Name.Replace('/', '+')}.{Convert.ToHexStringLower(hash, 0, 8)}");
    }
}
