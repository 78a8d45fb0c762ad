using System.Text.RegularExpressions;

namespace Workshop;

/// Our own drawings, for what the icons lack.
static class Drawings
{
    /// With `<use href="icon:name"/>` a drawing shows an icon, so that somebody in clothes of our own has a face like all others.
    static readonly Regex Shown = new("<use href=\"icon:([^\"]+)\"([^>]*)/>");

    public static IEnumerable<Piece> All(string folder, IReadOnlyCollection<string> names, Icons icons)
    {
        var files = Directory.GetFiles(folder, "*.svg").ToDictionary(it => Path.GetFileNameWithoutExtension(it)!, File.ReadAllText);
        if (names.Except(files.Keys).FirstOrDefault() is { } missing)
            throw new Fault($"content/pictures names \"art:{missing}\", but there is no art/drawings/{missing}.svg.");
        if (files.Keys.Except(names).FirstOrDefault() is { } unnamed)
            throw new Fault($"There is a drawing art/drawings/{unnamed}.svg, but content/pictures does not name \"art:{unnamed}\".");
        return names.Select(name => new Piece($"art/{name}.png", $"{files[name]} {icons.Version} {Sources.Of("pictures")}",
            () => Painter.Paint(Shown.Replace(files[name], found => $"<g{found.Groups[2]}>{icons.Shapes(found.Groups[1].Value)}</g>"), Painter.Large)));
    }
}
