namespace Workshop;

/// Our own drawings, for what the icons lack.
static class Drawings
{
    public static IEnumerable<Piece> All(string folder) =>
        from file in Directory.GetFiles(folder, "*.svg").Order()
        let svg = File.ReadAllText(file)
        select new Piece($"art/{Path.GetFileNameWithoutExtension(file)}.png", $"{svg} {Painter.Edition}", () => Painter.Paint(svg, Painter.Large));
}
