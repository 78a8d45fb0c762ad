using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// Cuts a text into pieces that look alike: by its tags, and by the little pictures in it.
static partial class Markup
{
    /// Stands for "<" in texts that players typed, so that whatever else looks for tags finds none in their words.
    const char Bracket = '\uE03C';

    public static string Escape(string text) => text.Replace('<', Bracket);

    public static List<TextPart> Read(string text, bool tags, IReadOnlyList<Picture>? inlays)
    {
        var parts = new List<TextPart>();
        if (!tags)
        {
            AddLetters(parts, text, TextLook.Plain);
            return parts;
        }
        var looks = new List<(string Tag, TextLook Before)>();
        var at = 0;
        var look = TextLook.Plain;
        foreach (var tag in Tags().EnumerateMatches(text))
        {
            AddLetters(parts, text[at..tag.Index], look);
            at = tag.Index + tag.Length;
            look = Follow(text[(tag.Index + 1)..(at - 1)].ToLowerInvariant(), look, looks, parts, inlays);
        }
        AddLetters(parts, text[at..], look);
        return parts;
    }

    static TextLook Follow(string tag, TextLook look, List<(string Tag, TextLook Before)> open, List<TextPart> parts, IReadOnlyList<Picture>? inlays)
    {
        var value = tag[(tag.IndexOf('=') + 1)..];
        var name = value == tag ? tag : tag[..(tag.Length - value.Length - 1)];
        if (name[0] == '/')
        {
            var last = open.FindLastIndex(one => one.Tag == name[1..]);
            if (last < 0)
                return look;
            var before = open[last].Before;
            open.RemoveRange(last, open.Count - last);
            return before;
        }
        if (name == "sprite")
        {
            if (int.Parse(value) is var number && number < inlays?.Count)
                parts.Add(new("", look, inlays[number]));
            return look;
        }
        open.Add((name, look));
        return name switch
        {
            "b" => look with { Bold = true },
            "color" => look with { Color = ColorOf(value) },
            "size" => look with { Scale = float.Parse(value[..^1], CultureInfo.InvariantCulture) / 100 },
            _ => look with { Raise = float.Parse(value, CultureInfo.InvariantCulture) },
        };
    }

    static SKColor ColorOf(string hex)
    {
        var value = uint.Parse(hex[1..], NumberStyles.HexNumber);
        return hex.Length == 7 ? new(0xFF000000 | value) : new((value << 24) | (value >> 8));
    }

    static void AddLetters(List<TextPart> parts, string text, TextLook look)
    {
        var at = 0;
        foreach (var found in Pictographs.In(text))
        {
            Add(text[at..found.Start]);
            parts.Add(new("", look, found.Picture));
            at = found.End;
        }
        Add(text[at..]);

        void Add(string letters)
        {
            if (letters != "")
                parts.Add(new(letters.Replace(Bracket, '<'), look, null));
        }
    }

    [GeneratedRegex(@"<(/?b|color=#[0-9a-f]{6}([0-9a-f]{2})?|size=\d{1,4}(\.\d+)?%|voffset=-?\d{1,4}(\.\d+)?|sprite=\d{1,3}|/(color|size|voffset))>",
        RegexOptions.IgnoreCase)]
    private static partial Regex Tags();
}

/// A run of letters, or a picture between them.
sealed record TextPart(string Letters, TextLook Look, Picture? Picture);

/// What the tags around a part change.
sealed record TextLook(bool Bold, SKColor? Color, float Scale, float Raise)
{
    public static readonly TextLook Plain = new(false, null, 1, 0);
}
