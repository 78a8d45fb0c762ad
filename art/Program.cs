using System.IO.Compression;
using Workshop;

// Draws what the game ships into one archive: art CONTENT-FOLDER ARCHIVE
var (content, archive) = (args[0], args[1]);
var workplace = Path.GetDirectoryName(archive)!;
Directory.CreateDirectory(workplace);
using var turn = await Turn(Path.Combine(workplace, "art.lock"));
try
{
    var packages = new Packages(content);
    var names = JsonSerializer.Deserialize<string[]>(File.ReadAllText(Path.Combine(content, "pictures.json")))!;
    Piece[] pieces = [.. Fonts.All(packages), .. Flags.All(packages), .. new Icons(packages).All(names)];
    Pack(pieces, new Shelf(Path.Combine(workplace, "art")).Fill(pieces));
    return 0;
}
catch (Exception fault) when ((fault as AggregateException)?.InnerException is Fault || fault is Fault)
{
    Console.Error.WriteLine(fault.GetBaseException().Message);
    return 1;
}

// Several builds may run at once; only one may fetch and draw.
static async Task<FileStream> Turn(string file)
{
    while (true)
    {
        try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { await Task.Delay(100); }
    }
}

// Replaced as a whole, so that nobody copies half an archive.
void Pack(Piece[] pieces, byte[][] files)
{
    using (var zip = new ZipArchive(File.Create(archive + ".new"), ZipArchiveMode.Create))
    {
        foreach (var (piece, file) in pieces.Zip(files))
        {
            var packed = piece.Name.EndsWith(".png") ? CompressionLevel.NoCompression : CompressionLevel.Optimal;
            using var entry = zip.CreateEntry(piece.Name, packed).Open();
            entry.Write(file);
        }
    }
    File.Move(archive + ".new", archive, true);
}
