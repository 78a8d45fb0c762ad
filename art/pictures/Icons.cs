/*
 * Paints named icons from one JSON set as PNG pieces, and lends their bare shapes to other
 * drawings. The version is read at once, but the set is parsed at the first lookup, which for a
 * piece comes only when it is painted. An unknown name therefore throws then, not while the pieces
 * are listed.
 */
namespace Workshop;

/// The icons that the content and the screens name.
sealed class Icons
{
    const string Package = "@iconify-json/fluent-emoji";

    readonly Lazy<JsonElement> _set;

    public Icons(Packages packages)
    {
        Version = packages.Version(Package);
        _set = new(() => JsonDocument.Parse(File.ReadAllBytes(packages.Find(Package, "icons.json"))).RootElement);
    }

    public string Version { get; }

    public IEnumerable<Piece> All(IEnumerable<string> names, IReadOnlySet<string> landmarks) =>
        from name in names
        let size = landmarks.Contains(name) ? Painter.Large : Painter.Usual
        select new Piece($"icons/{name}.png", $"{Version} {size} {Sources.Of("pictures")}", () => Painter.Paint(Drawing(name), size));

    public string Shapes(string name) => Find(name).GetProperty("body").GetString()!;

    string Drawing(string name)
    {
        var icon = Find(name);
        // The icon's own side wins over the set's default, each side by itself: own width 40 with
        // default height 32 gives 40 by 32.
        int Side(string side) => (icon.TryGetProperty(side, out var own) ? own : _set.Value.GetProperty(side)).GetInt32();
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{Side("width")}' height='{Side("height")}'>{Shapes(name)}</svg>";
    }

    JsonElement Find(string name) => _set.Value.GetProperty("icons").TryGetProperty(name, out var icon) ? icon
        : throw new Fault($"content/pictures or a drawing names \"{name}\", but there is no such icon.");
}
