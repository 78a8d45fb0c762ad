/*
 * Wraps an icon's body from the package's JSON in an SVG and paints it, but only when a piece's
 * Make is called, so an unknown name shows up there and not in All.
 */
namespace Workshop;

/// The icons that the content and the screens name.
sealed class Icons
{
    const string Package = "@iconify-json/fluent-emoji";
    const int Size = 256;

    readonly Packages _packages;
    readonly Lazy<JsonElement> _set;

    public Icons(Packages packages)
    {
        _packages = packages;
        // Parsed at the first drawing, so not at all when no icon has to be made. The document is
        // left undisposed because its elements can be read only while it lives.
        _set = new(() => JsonDocument.Parse(File.ReadAllBytes(packages.Find(Package, "icons.json"))).RootElement);
    }

    public IEnumerable<Piece> All(IEnumerable<string> names)
    {
        var recipe = $"{_packages.Version(Package)} {Size} {Painter.Edition}";
        return names.Select(name => new Piece($"icons/{name}.png", recipe, () => Painter.Paint(Drawing(name), Size)));
    }

    string Drawing(string name)
    {
        if (!_set.Value.GetProperty("icons").TryGetProperty(name, out var icon))
            throw new Fault($"There is no icon \"{name}\". Mend its name in content/pictures.json.");
        // An icon's own measure wins over the set's: one without a width, in a set whose width is
        // 32, gets 32.
        int Side(string side) => (icon.TryGetProperty(side, out var own) ? own : _set.Value.GetProperty(side)).GetInt32();
        int width = Side("width"), height = Side("height");
        return $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} {height}' width='{width}' height='{height}'>{icon.GetProperty("body").GetString()}</svg>";
    }
}
