namespace Engine;

public partial class Label
{
    /// So wide is the text as one line of the smallest letters.
    internal float LeastWidth => Lay(float.PositiveInfinity, 1).Width * Sizes.Least;

    /// A line of no width, in the label's own drawing space, before the character at this index of the text.
    internal SKRect CaretAt(int index)
    {
        // Asking for them has the letters laid one by one, so that each has a place.
        _ = Glyphs;
        var layout = Laid();
        var wanted = CharactersBefore(index);
        var top = 0f;
        var first = 0;
        var row = 0;
        for (; row < layout.Lines.Length - 1 && wanted >= first + layout.Lines[row].Characters; row++)
        {
            first += layout.Lines[row].Characters;
            top += layout.Lines[row].Step;
        }
        var line = layout.Lines.ElementAtOrDefault(row) ?? new(0, _style.Size, 0, []);
        // A new line that is still empty is none yet.
        if (index > 0 && index == _text.Length && _text[^1] == '\n' && wanted == first + line.Characters)
            (top, first, line) = (top + line.Step, wanted, line with { Width = 0, Parts = [] });
        var left = (Area.Width / _scale - line.Width) * Share(_align) + LeftOf(line, first, wanted);
        var down = (Area.Height - Math.Max(layout.Height, line.Step) * _scale) * Share(_alignDown);
        return SKRect.Create(left * _scale, down + top * _scale, 0, line.Step * _scale);
    }

    /// Counted as `Glyphs` counts them: a picture is one character, however many stand for it in the text.
    public int CharactersBefore(int index)
    {
        var before = _text[..Math.Min(index, _text.Length)];
        return before.EnumerateRunes().Count() - Pictographs.In(before).Sum(it => before[it.Start..it.End].EnumerateRunes().Count() - 1);
    }

    /// Spaces are not among the parts of a line.
    static float LeftOf(TextLine line, int first, int wanted)
    {
        const float Space = 0.22f;
        if (Array.Find(line.Parts, part => part.FirstChar == wanted) is { } letter)
            return letter.Left;
        return line.Parts.LastOrDefault(part => part.FirstChar < wanted) is { } before
            ? before.Left + before.Width + (wanted - before.FirstChar - 1) * Space * line.Size
            : (wanted - first) * Space * line.Size;
    }
}
