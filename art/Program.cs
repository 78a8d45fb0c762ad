/*
 * Collects all that the game ships as pieces, has the cache make those that are not on disk yet,
 * and packs the results. This takes two passes, because the places and the intro film are composed
 * from pictures that the first pass has finished. A lock file beside the archive is held from
 * before the packages are fetched until the program ends, so parallel builds take turns. A Fault
 * is printed as one line and ends the build with 1; other exceptions are not caught here.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using Workshop;

// Draws what the game ships into one archive. Every build runs it when something changed.
if (args is not [var folder, var archive])
{
    Console.Error.WriteLine("art CONTENT-FOLDER ARCHIVE");
    return 1;
}
var workplace = Path.GetDirectoryName(archive)!;
Directory.CreateDirectory(workplace);
using var turn = await Turn(Path.Combine(workplace, "art.lock"));
try
{
    // Tried up front, so that a missing library is reported by name and not as a failure in the
    // midst of drawing.
    if (OperatingSystem.IsLinux() && !NativeLibrary.TryLoad("libfontconfig.so.1", out _))
        throw new Fault("The pictures cannot be drawn without the package libfontconfig1. Install it and build again.");
    // Without this the library uses only what every processor can do, and draws half as fast.
    SKGraphics.Init();
    var packages = new Packages(folder);
    var content = new ContentFolder(folder);
    var cities = content.Cities;
    var landmarks = cities.SelectMany(city => city.Landmarks).Select(it => it.Picture).ToHashSet();

    var own = Path.Combine(folder, "../art");
    var licences = Path.Combine(own, "LICENCES.md");
    var icons = new Icons(packages);
    var cache = new BuildCache(Path.Combine(workplace, "art"));
    // Names must be unique across both passes, since the cache adds them to a dictionary that
    // throws on a second one.
    cache.Add([
        .. Fonts.All(packages),
        .. Flags.All(packages),
        .. icons.All(content.Icons, landmarks),
        Pictographs.List(packages, content.Icons),
        .. Drawings.All(Path.Combine(own, "drawings"), content.Drawings, icons),
        .. content.Sounds.Select(it => it.Piece),
        content.SoundList,
        WorldMap.Outlines(packages),
        .. Looks.All(content.Looks),
        new("licences/README.md", File.ReadAllText(licences), () => File.ReadAllBytes(licences)),
        packages.Whole("world-atlas", "LICENSE", "licences/world-atlas.txt"),
        packages.Whole("circle-flags", "LICENSE.md", "licences/circle-flags.txt"),
        packages.Whole("@fontsource/baloo-2", "LICENSE", "licences/baloo-2.txt"),
        packages.Whole("unicode-emoji-json", "LICENSE", "licences/unicode-emoji-json.txt"),
    ]);
    cache.Add([.. new Places(new(cache.Files)).All(cities), IntroFilm.Piece(cache.Files)]);
    // Only after both passes: any earlier, it would delete the places kept from the last build,
    // which are not marked as used until the second Add.
    cache.Tidy();
    Pack(cache.Files);
    return 0;
}
catch (Fault fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

// Several builds may run at once; only one may fetch and draw.
static async Task<FileStream> Turn(string file)
{
    while (true)
    {
        // While another build holds the file, opening it fails and is tried again every 100 ms. If
        // the file does not exist, the failure has another cause and is passed on.
        try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) when (File.Exists(file)) { await Task.Delay(100); }
    }
}

// Replaced as a whole, so that nobody copies half an archive.
void Pack(IReadOnlyDictionary<string, byte[]> files)
{
    // The block has to close before the move, because the archive's directory is written only on
    // disposal.
    using (var zip = new ZipArchive(File.Create(archive + ".new"), ZipArchiveMode.Create))
    {
        foreach (var (name, file) in files)
        {
            // PNG data is compressed already, so packing it again would cost time for next to
            // nothing.
            var packed = name.EndsWith(".png") ? CompressionLevel.NoCompression : CompressionLevel.Optimal;
            using var entry = zip.CreateEntry(name, packed).Open();
            entry.Write(file);
        }
    }
    File.Move(archive + ".new", archive, true);
}
