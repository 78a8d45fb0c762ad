using System.Text;
using Topten.RichTextKit;

namespace Engine;

/// Breaks texts into lines and places their letters, once for all labels that say the same.
sealed class Typesetter
{
    const int Kept = 2000;

    static readonly PerLoop<Typesetter> Own = new(() => new());

    // The shapers behind this are shared by all threads.
    static readonly Lock Press = new();

    readonly Dictionary<TextKey, TextLayout> _known = [];

    static Typesetter() => FontFallback.CharacterMatcher = FontShelf.Shared;

    /// An infinite width keeps the lines of the text as they are; 0 lines are as many as it takes.
    public static TextLayout Lay(string text, TextStyle style, float width, int lines)
    {
        var known = Own.Value._known;
        var key = new TextKey(text, style.Font, style.Weight, style.Size, width, lines);
        if (known.TryGetValue(key, out var layout))
            return layout;
        // Labels keep what they show; counters and clocks leave the rest behind.
        if (known.Count == Kept)
            known.Clear();
        lock (Press)
            return known[key] = Set(key);
    }

    static TextLayout Set(TextKey key)
    {
        var block = new TextBlock
        {
            FontMapper = FontShelf.Shared,
            MaxWidth = float.IsInfinity(key.Width) ? null : Math.Max(1, key.Width),
            MaxLines = key.Lines == 0 ? null : key.Lines,
            Alignment = TextAlignment.Left,
        };
        block.AddText(key.Text, new Style { FontFamily = key.Font, FontWeight = key.Weight, FontSize = key.Size });
        var lines = block.Lines.Select(line => Set(line, key.Size)).ToArray();
        return new(lines, key.Size, block.Truncated, block.Lines.Any(line => line.NextLine != null && BreaksWord(block, line.End)));
    }

    static TextLine Set(Topten.RichTextKit.TextLine line, float size)
    {
        using var builder = new SKTextBlobBuilder();
        var (left, baseline, any) = (float.PositiveInfinity, line.YCoord + line.BaseLine, false);
        foreach (var run in line.Runs)
            if (run.RunKind != FontRunKind.TrailingWhitespace)
                left = Math.Min(left, run.XCoord);
        foreach (var run in line.Runs)
        {
            if (run.RunKind == FontRunKind.TrailingWhitespace || run.Glyphs.Length == 0)
                continue;
            using var font = new SKFont(run.Typeface, run.Style.FontSize) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
            var places = run.GlyphPositions.ToArray();
            for (var i = 0; i < places.Length; i++)
                places[i].Offset(-left, -baseline);
            builder.AddPositionedRun(run.Glyphs.AsSpan(), font, places);
            any = true;
        }
        return new(line.Width, size, line.Length, any ? builder.Build() : null);
    }

    /// Between two letters of a script that puts spaces between its words.
    static bool BreaksWord(TextBlock block, int at)
    {
        bool Joined(int i) => i >= 0 && i < block.Length && block.CodePoints[i] < 0x0E00 && Rune.IsLetterOrDigit(new Rune(block.CodePoints[i]));
        return Joined(at - 1) && Joined(at);
    }

    readonly record struct TextKey(string Text, string Font, int Weight, float Size, float Width, int Lines);
}
