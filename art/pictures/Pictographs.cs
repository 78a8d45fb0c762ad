namespace Workshop;

/// Tells the game which character in a text means which icon.
static class Pictographs
{
    const string Package = "unicode-emoji-json";

    public static Piece List(Packages packages, IReadOnlyCollection<string> icons) =>
        new("icons/pictographs.json", $"{packages.Version(Package)} {string.Join(' ', icons)} {Sources.Of("pictures")}",
            () => JsonSerializer.SerializeToUtf8Bytes(Read(packages, icons)));

    /// Characters come with or without the mark that asks for colour; the list has none of these marks.
    static Dictionary<string, string> Read(Packages packages, IReadOnlyCollection<string> icons)
    {
        using var all = JsonDocument.Parse(File.ReadAllBytes(packages.Find(Package, "data-by-emoji.json")));
        return (from sign in all.RootElement.EnumerateObject()
                let name = sign.Value.GetProperty("slug").GetString()!.Replace('_', '-')
                where icons.Contains(name)
                select (Character: sign.Name.Replace("\uFE0F", ""), name)).ToDictionary(it => it.Character, it => it.name);
    }
}
