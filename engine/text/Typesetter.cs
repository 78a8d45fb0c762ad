using System.Text;
using Topten.RichTextKit;

namespace Engine;

/// Breaks texts into lines and places their letters, once for all labels that say the same.
sealed class Typesetter
{
    const int Kept = 2000, BoldWeight = 800;

    /// Room for a picture between letters, as a share of their size.
    const float PictureRoom = 1.25f;

    /// How closely lines are made equal, as a share of their width.
    const float EvenStep = 0.02f;

    static readonly PerLoop<Typesetter> Own = new(() => new());

    // The shapers behind this are shared by all threads.
    static readonly Lock Gate = new();

    readonly Dictionary<TextKey, TextLayout> _known = [];

    static Typesetter() => FontFallback.CharacterMatcher = FontShelf.Shared;

    public static TextLayout Lay(in TextKey key)
    {
        var known = Own.Value._known;
        if (known.TryGetValue(key, out var layout))
            return layout;
        // Labels keep what they show; counters and clocks leave the rest behind.
        if (known.Count == Kept)
            known.Clear();
        lock (Gate)
            return known[key] = Compose(key);
    }

    static TextLayout Compose(in TextKey key)
    {
        var block = Break(key, null);
        // With the limit in place, a text that just fills its lines would count as cut.
        var cut = key.Lines > 0 && block.Lines.Count > key.Lines;
        if (cut)
            block = CutShort(block, key);
        else if (key.Even && block is { MaxWidth: not null, Lines.Count: > 1 })
            EvenOut(block);
        var lines = new List<TextLine>();
        foreach (var line in block.Lines)
            lines.Add(ComposeLine(line, key));
        return new([.. lines], cut, block.Lines.Any(line => line.NextLine != null && BreaksWord(block, line.End)));
    }

    static TextBlock Break(in TextKey key, int? maxLines)
    {
        var block = new TextBlock
        {
            FontMapper = FontShelf.Shared,
            MaxWidth = float.IsInfinity(key.Width) ? null : Math.Max(1, key.Width),
            MaxLines = maxLines,
            Alignment = TextAlignment.Left,
        };
        foreach (var part in Markup.Read(key.Text, key.Tags, key.Inlays))
            block.AddText(part.Picture == null ? part.Letters : "\u00A0", new PartStyle(part, key));
        return block;
    }

    /// Several lines end between two words. In a single one every letter counts.
    static TextBlock CutShort(TextBlock whole, in TextKey key)
    {
        var cut = Break(key, key.Lines);
        if (key.Lines == 1)
            return cut;
        var last = cut.Lines[^1];
        var end = last.Runs.Where(run => run.RunKind == FontRunKind.Normal).Select(run => run.End).DefaultIfEmpty(last.Start).Max();
        while (end > last.Start && !Rune.IsWhiteSpace(new(whole.CodePoints[end])))
            end--;
        if (end == last.Start)
            return cut;
        // A full stop would make it four dots.
        if (whole.CodePoints[end - 1] == '.')
            end--;
        whole.DeleteText(end, whole.Length - end);
        whole.InsertText(end, "…");
        return whole;
    }

    /// The narrowest column that takes no more lines, so that no word is left alone in the last one.
    static void EvenOut(TextBlock block)
    {
        var (lines, torn) = (block.Lines.Count, Torn(block));
        // No column with as many lines is narrower than they are on average.
        var (narrow, wide) = (block.Lines.Average(line => line.Width), block.MeasuredWidth);
        while (wide - narrow > EvenStep * wide)
        {
            block.MaxWidth = (narrow + wide) / 2;
            if (block.Lines.Count > lines || Torn(block) > torn)
                narrow = block.MaxWidth.Value;
            else
                wide = block.MaxWidth.Value;
        }
        block.MaxWidth = wide;
    }

    /// How many lines end within a word. Behind a letter that is worse than behind any number of hyphens.
    static int Torn(TextBlock block) => block.Lines.Sum(line =>
        line.NextLine == null || Rune.IsWhiteSpace(new(block.CodePoints[line.End - 1])) ? 0 : BreaksWord(block, line.End) ? block.Length : 1);

    static TextLine ComposeLine(Topten.RichTextKit.TextLine line, in TextKey key)
    {
        var parts = new List<LinePart>();
        var size = 0f;
        var runs = line.Runs.Where(run => run.RunKind != FontRunKind.TrailingWhitespace && run.Glyphs.Length > 0).ToArray();
        var origin = new SKPoint(runs.Length == 0 ? 0 : runs.Min(run => run.XCoord), line.YCoord + line.BaseLine);
        foreach (var same in runs.GroupBy(run => (PartStyle)run.Style))
        {
            var style = same.Key;
            size = Math.Max(size, style.Size);
            if (style.Part.Picture is { } picture)
                parts.AddRange(same.Select(run => new LinePart(style.Part.Look, null, picture, run.XCoord - origin.X, run.Width, style.Size, run.Start)));
            else if (key.Spelled)
                parts.AddRange(same.SelectMany(run => Spell(run, origin)));
            else
                parts.Add(Join(same, origin));
        }
        return new(line.Width, size == 0 ? key.Size : size, line.Length, [.. parts]);
    }

    /// All letters of a part at once: the quickest to draw.
    static LinePart Join(IEnumerable<FontRun> runs, SKPoint origin)
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var run in runs)
            Add(builder, run, 0, run.Glyphs.Length, origin);
        var style = (PartStyle)runs.First().Style;
        return new(style.Part.Look, builder.Build(), null, 0, 0, style.Size, runs.First().Start);
    }

    /// Every letter by itself, so that it can move.
    static IEnumerable<LinePart> Spell(FontRun run, SKPoint origin)
    {
        var style = (PartStyle)run.Style;
        for (int first = 0, next; first < run.Glyphs.Length; first = next)
        {
            for (next = first + 1; next < run.Glyphs.Length && run.Clusters[next] == run.Clusters[first]; next++) { }
            if (Rune.IsWhiteSpace(new(run.CodePoints[run.Clusters[first] - run.Start])))
                continue;
            var left = run.GlyphPositions[first].X;
            var right = next < run.Glyphs.Length ? run.GlyphPositions[next].X : run.XCoord + run.Width;
            using var builder = new SKTextBlobBuilder();
            Add(builder, run, first, next, new(left, origin.Y));
            yield return new(style.Part.Look, builder.Build(), null, left - origin.X, right - left, style.Size, run.Clusters[first]);
        }
    }

    static void Add(SKTextBlobBuilder builder, FontRun run, int from, int to, SKPoint origin)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        var places = run.GlyphPositions.AsSpan()[from..to].ToArray();
        for (var i = 0; i < places.Length; i++)
            places[i] -= origin;
        builder.AddPositionedRun(run.Glyphs.AsSpan()[from..to], font, places);
    }

    /// Behind a letter of a script that puts spaces between its words, be it before another one or before a hyphen.
    static bool BreaksWord(TextBlock block, int at)
    {
        bool Spaced(int i) => i >= 0 && i < block.Length && block.CodePoints[i] < 0x0E00;
        return Spaced(at - 1) && Spaced(at) && Rune.IsLetterOrDigit(new(block.CodePoints[at - 1])) && !Rune.IsWhiteSpace(new(block.CodePoints[at]));
    }

    sealed class PartStyle : Style
    {
        public PartStyle(TextPart part, in TextKey key)
        {
            Part = part;
            Size = key.Size * part.Look.Scale;
            FontFamily = key.Font;
            FontWeight = part.Look.Bold ? BoldWeight : key.Weight;
            // A picture is a tiny space with much air behind it.
            FontSize = part.Picture == null ? Size : 0.1f;
            LetterSpacing = part.Picture == null ? 0 : Size * PictureRoom;
        }

        public TextPart Part { get; }
        public float Size { get; }
    }
}

/// All that the places of letters depend on. An infinite width keeps the lines as they are; 0 lines are as many as it takes.
readonly record struct TextKey(string Text, bool Tags, IReadOnlyList<Picture>? Inlays, string Font, int Weight, float Size, float Width,
    int Lines, bool Spelled, bool Even);
