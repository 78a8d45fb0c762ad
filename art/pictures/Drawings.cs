namespace Workshop;

/// Our own drawings, for what the icons lack.
static class Drawings
{
    public static IEnumerable<Piece> All(string folder, IReadOnlyCollection<string> names)
    {
        var files = Directory.GetFiles(folder, "*.svg").ToDictionary(it => Path.GetFileNameWithoutExtension(it)!, File.ReadAllText);
        if (names.Except(files.Keys).FirstOrDefault() is { } missing)
            throw new Fault($"content/pictures names \"art:{missing}\", but there is no art/drawings/{missing}.svg.");
        if (files.Keys.Except(names).FirstOrDefault() is { } unnamed)
            throw new Fault($"There is a drawing art/drawings/{unnamed}.svg, but content/pictures does not name \"art:{unnamed}\".");
        return names.Select(name => new Piece($"art/{name}.png", $"{files[name]} {Sources.Of("pictures")}", () => Painter.Paint(files[name], Painter.Large)));
    }
}
