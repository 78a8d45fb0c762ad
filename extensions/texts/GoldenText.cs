namespace Olvix;

/// Makes its label golden, with a gleam now and then, until the label is hidden or gets another text: no row keeps the gold of somebody else.
public sealed class GoldenText(Label text) : Node
{
    const float LetterDelay = 0.1f, Half = 0.6f, Swelling = 0.025f;

    TextMaterial? _goldenMaterial;
    string _goldenWords = "";
    int _first, _end;
    Tween? _shimmer;

    public Label Text => text;
    public SKColor ColorDefault { get; init; } = new(255, 208, 0);
    public SKColor ColorUp { get; init; } = new(255, 240, 125);

    /// Seconds between two gleams.
    public float PerSequenceInterval { get; init; } = 1;

    public bool Golden { get; private set; }
    public bool GoldenRunning => _shimmer is { Running: true };

    /// The end does not belong to the range; −1 is the beginning or the end of the text.
    public int GoldenStartIndex { get; private set; }
    public int GoldenEndIndex { get; private set; }

    public TextMaterial? OriginalMaterial { get; private set; }
    public SKColor? OriginalColor { get; private set; }

    /// The material is used only when the whole text is golden.
    public void MakeGold(TextMaterial? goldenMaterial, int startIndex, int endIndex)
    {
        Reset();
        GoldenStartIndex = startIndex;
        GoldenEndIndex = endIndex;
        Golden = true;
        OriginalMaterial = TextMaterial.Of(text);
        OriginalColor = text.Color;
        _goldenWords = text.Text;
        _first = LettersBefore(Math.Max(0, startIndex));
        _end = LettersBefore(endIndex < 0 ? int.MaxValue : endIndex);
        // A start of −1 stands for the whole text, whatever the end is.
        if (startIndex != -1 && (startIndex != 0 || endIndex < text.Text.Length))
            return;
        _goldenMaterial = goldenMaterial;
        goldenMaterial?.PutOn(text);
        text.Color = ColorDefault;
    }

    /// Takes back only what is still golden: a row may have set its new look already.
    public void Reset()
    {
        GoldenStartIndex = -1;
        GoldenEndIndex = -1;
        if (!Golden)
            return;
        Golden = false;
        _shimmer?.Stop();
        if (TextMaterial.Of(text) == _goldenMaterial)
            OriginalMaterial!.PutOn(text);
        if (text.Color == ColorDefault)
            text.Color = OriginalColor;
        _goldenMaterial = null;
        if (text.Text != _goldenWords)
            return;
        foreach (var glyph in text.Glyphs)
        {
            glyph.Color = null;
            glyph.Scale = 1;
        }
    }

    public void Animate()
    {
        if (!Golden)
            return;
        var length = Math.Max(0, End - 1) * LetterDelay + 2 * Half + PerSequenceInterval;
        _shimmer?.Stop();
        _shimmer = new(this, 0, length, length, Gleam, Ease.Linear);
        Gleam(0);
    }

    int End => Math.Min(_end, text.Glyphs.Count);

    /// An emoji is one letter, but more than one place in the text.
    int LettersBefore(int index) => index > _goldenWords.Length ? int.MaxValue : text.CharactersBefore(index);

    protected override void Disappeared() => Reset();

    protected override void LateUpdate()
    {
        if (Golden && text.Text != _goldenWords)
            Reset();
        if (!GoldenRunning)
            Animate();
    }

    void Gleam(float time)
    {
        if (text.Text != _goldenWords)
            return;
        var glyphs = text.Glyphs;
        for (var i = _first; i < End; i++)
        {
            var part = Math.Clamp((time - i * LetterDelay) / Half, 0, 2);
            var gleam = Ease.InOutSine.At(part <= 1 ? part : 2 - part);
            glyphs[i].Color = Calc.Blend(ColorDefault, ColorUp, gleam);
            glyphs[i].Scale = 1 + Swelling * gleam;
        }
    }
}
