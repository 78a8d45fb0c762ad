namespace Olvix;

/// Makes its label golden, and lets a gleam run over the letters again and again. Another text is plain again, so that no row keeps the gold of somebody else.
sealed class GoldenText : Node
{
    const float LetterDelay = 0.1f, Half = 0.6f, Pause = 1, Swelling = 0.025f;

    static readonly SKColor ColorDefault = new(255, 208, 0), ColorUp = new(255, 240, 125);

    readonly Label _label;
    readonly TextStyle _plainStyle;
    readonly SKColor? _plainColor;
    readonly string _text;
    readonly int _start, _end;
    double _since = Game.Time;

    public GoldenText(Label label, int start, int end)
    {
        _label = label;
        _plainStyle = label.Style;
        _plainColor = label.Color;
        _text = label.Text;
        var whole = start < 0 || start == 0 && end >= _text.Length;
        _start = Math.Max(0, start);
        _end = whole || end < 0 ? int.MaxValue : end;
        if (!whole)
            return;
        label.Color = null;
        label.Style = label.Style with { Color = ColorDefault, Rim = label.Style.Rim ?? Hues.Gold.Deep(0.4f), RimWidth = 0.13f };
    }

    public void Reset()
    {
        _label.Style = _plainStyle;
        _label.Color = _plainColor;
        if (_label.Text == _text)
            foreach (var glyph in _label.Glyphs)
            {
                glyph.Color = null;
                glyph.Scale = 1;
            }
        DestroyNow();
    }

    protected override void Appeared() => _since = Game.Time;

    protected override void LateUpdate()
    {
        if (_label.Text != _text)
        {
            Reset();
            return;
        }
        var glyphs = _label.Glyphs;
        var length = (glyphs.Count - 1) * LetterDelay + 2 * Half + Pause;
        var time = (float)((Game.Time - _since) % length);
        for (var i = _start; i < Math.Min(_end, glyphs.Count); i++)
        {
            var part = Math.Clamp((time - i * LetterDelay) / Half, 0, 2);
            var gleam = Ease.InOutSine.At(part <= 1 ? part : 2 - part);
            glyphs[i].Color = Calc.Blend(ColorDefault, ColorUp, gleam);
            glyphs[i].Scale = 1 + Swelling * gleam;
        }
    }
}
