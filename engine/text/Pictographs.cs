using System.Globalization;
using Newtonsoft.Json;

namespace Engine;

/// Finds the little pictures and flags in texts. Fonts draw them all differently, some not at all, so the game's own are used.
static class Pictographs
{
    const int FirstRegionalLetter = 0x1F1E6;

    /// Pictures of the archive by the characters that mean them.
    static readonly Lazy<Dictionary<string, string>> Names = new(() =>
        Archive.Read("icons/pictographs.json") is { } list
            ? JsonConvert.DeserializeObject<Dictionary<string, string>>(System.Text.Encoding.UTF8.GetString(list))!
            : []);

    public static IEnumerable<(int Start, int End, Picture Picture)> In(string text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] < '\u2190')
                continue;
            var length = StringInfo.GetNextTextElementLength(text, i);
            if (Find(text.Substring(i, length)) is { } picture)
                yield return (i, i + length, picture);
            i += length - 1;
        }
    }

    static Picture? Find(string sign)
    {
        if (sign.Length == 4 && Letter(sign, 0) is { } first && Letter(sign, 2) is { } second)
            return Archive.Has($"flags/{first}{second}.png") ? Picture.Shipped($"flag:{first}{second}") : null;
        return Names.Value.TryGetValue(sign.Replace("\uFE0F", ""), out var name) ? Picture.Shipped(name) : null;
    }

    static char? Letter(string sign, int at) =>
        char.IsSurrogatePair(sign, at) && char.ConvertToUtf32(sign, at) - FirstRegionalLetter is >= 0 and < 26 and var letter ? (char)('a' + letter) : null;
}
