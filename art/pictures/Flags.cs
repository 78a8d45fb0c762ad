/*
 * Turns each flag with a two-character file name into a piece that paints it as PNG on demand.
 */
namespace Workshop;

/// The round flags of all countries.
static class Flags
{
    const string Package = "circle-flags";
    const int Size = 256;

    public static IEnumerable<Piece> All(Packages packages)
    {
        var recipe = $"{packages.Version(Package)} {Size} {Sources.Of("pictures")}";
        // A directory listing has no promised order, hence the sorting.
        return from file in Directory.GetFiles(packages.Find(Package, "flags"), "??.svg").Order()
               select new Piece($"flags/{Path.GetFileNameWithoutExtension(file)}.png", recipe, () => Painter.Paint(File.ReadAllText(file), Size));
    }
}
