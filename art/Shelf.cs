/*
 * Returns the bytes of each piece in the order given, making only those whose file is missing; the
 * file's name holds a hash of the recipe, so a changed recipe leads to a new file.
 */
using System.Security.Cryptography;
using System.Text;

namespace Workshop;

/// Keeps what was made before, so that one new name costs one new picture.
sealed class Shelf(string folder)
{
    public byte[][] Fill(IReadOnlyList<Piece> pieces)
    {
        Directory.CreateDirectory(folder);
        var files = pieces.Select(FileOf).ToArray();
        var missing = Enumerable.Range(0, pieces.Count).Where(i => !File.Exists(files[i])).ToArray();
        Parallel.ForEach(missing, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            // Moved into place only when complete, or an interrupted build would leave a half file
            // that counts as made.
            var half = files[i] + ".new";
            File.WriteAllBytes(half, pieces[i].Make());
            File.Move(half, files[i], true);
        });
        // Whatever is not in this list goes, so a folder can serve only one list of pieces.
        foreach (var old in Directory.GetFiles(folder).Except(files)) File.Delete(old);
        return [.. files.Select(File.ReadAllBytes)];
    }

    string FileOf(Piece piece)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(piece.Recipe));
        // For example, icons/a.png becomes icons+a.png, a dot and 16 hex digits.
        return Path.Combine(folder, piece.Name.Replace('/', '+') + "." + Convert.ToHexStringLower(hash, 0, 8));
    }
}
