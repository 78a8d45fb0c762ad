using System.Collections.Concurrent;
using Topten.RichTextKit;

namespace Engine;

/// The fonts that ship with the game. A font comes in several files with a part of the letters each: "name-letters-weight".
sealed class FontShelf : FontMapper, ICharacterMatcher
{
    public static readonly FontShelf Shared = new();

    readonly ConcurrentDictionary<(int, int), SKTypeface?> _matches = new();
    readonly FontFile[] _files;

    FontShelf() => _files =
    [
        .. from entry in Archive.Names
           where entry.StartsWith("fonts/") && entry.EndsWith(".ttf")
           let name = Path.GetFileNameWithoutExtension(entry)
           let cut = name.LastIndexOf('-')
           select new FontFile(name[..cut], int.Parse(name[(cut + 1)..]), new(() => new(SKTypeface.FromData(SKData.CreateCopy(Archive.Read(entry)))))),
    ];

    /// The first file of the font; the letters that it lacks are matched one by one.
    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
        Nearest(_files.Where(file => file.Name.StartsWith(style.FontFamily)), style.FontWeight).FirstOrDefault()?.Font.Value.Typeface ?? SKTypeface.Default;

    public SKTypeface? MatchCharacter(string family, int weight, int width, SKFontStyleSlant slant, string[]? languages, int character) =>
        _matches.GetOrAdd((character, weight), _ =>
            Nearest(_files, weight).Select(file => file.Font.Value).FirstOrDefault(font => font.ContainsGlyph(character))?.Typeface
            ?? SKFontManager.Default.MatchCharacter(family, weight, width, slant, languages, character));

    /// Of each set of letters the file whose weight is nearest.
    static IEnumerable<FontFile> Nearest(IEnumerable<FontFile> files, int weight) =>
        files.GroupBy(file => file.Name).Select(set => set.MinBy(file => Math.Abs(file.Weight - weight))!);

    sealed record FontFile(string Name, int Weight, Lazy<SKFont> Font);
}
