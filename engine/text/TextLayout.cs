namespace Engine;

/// A text broken into lines, with its letters in place. It never changes, so all labels that say the same share it.
sealed record TextLayout(IReadOnlyList<TextLine> Lines, float Size, bool Cut, bool BreaksWords)
{
    public float Width { get; } = Lines.Count == 0 ? 0 : Lines.Max(line => line.Width);
    public float Height { get; } = Lines.Sum(line => line.Step);
}

/// The letters stand on the line's own baseline and begin at its left end.
sealed record TextLine(float Width, float Size, int Characters, SKTextBlob? Letters)
{
    public float Step => Size * TextStyle.LineStep;

    /// From the line's upper edge.
    public float Baseline => Step / 2 + Size * TextStyle.Capitals;
}
