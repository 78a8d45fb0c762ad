namespace Engine;

/// A text broken into lines, with its letters in place. It never changes, so all labels that say the same share it.
sealed record TextLayout(TextLine[] Lines, bool Cut, bool BreaksWords)
{
    public float Width { get; } = Lines.Length == 0 ? 0 : Lines.Max(line => line.Width);
    public float Height { get; } = Lines.Sum(line => line.Step);
}

/// `Size` is that of its largest letters.
sealed record TextLine(float Width, float Size, int Characters, LinePart[] Parts)
{
    public float Step => Size * TextStyle.LineStep;

    /// From the line's upper edge.
    public float Baseline => Step / 2 + Size * TextStyle.Capitals;
}

/// Letters of one colour, a single letter, or a picture. Its place counts from the line's left end and its baseline.
sealed record LinePart(TextLook Look, SKTextBlob? Letters, Picture? Picture, float Left, float Width, float Size, int FirstChar);
