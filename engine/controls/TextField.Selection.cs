namespace Engine;

/// The caret, and what lies between it and the place where selecting began.
public partial class TextField
{
    const float CaretWidth = 4;

    int _caret, _anchor;

    public SKColor CaretColor { get; set; } = SKColors.Black;

    public string SelectedText => _text[Selection.From..Selection.To];

    (int From, int To) Selection => (Math.Min(_caret, _anchor), Math.Max(_caret, _anchor));

    protected internal override void DragBegin(PointerEvent e)
    {
        if (HasFocus)
            e.Take();
    }

    protected internal override void Drag(PointerEvent e) => MoveCaret(IndexAt(e.At), selecting: true);

    protected override void DrawOver(SKCanvas canvas)
    {
        if (!HasFocus)
            return;
        using var ink = new SKPaint { Color = CaretColor.WithAlpha(70) };
        for (var at = Selection.From; at < Selection.To; at += LengthAfter(at))
            if (CaretAt(at) is var start && CaretAt(at + LengthAfter(at)) is var end && start.Top == end.Top)
                canvas.DrawRect(start with { Right = end.Right }, ink);
        ink.Color = CaretColor;
        canvas.DrawRect(SKRect.Inflate(CaretAt(_caret), CaretWidth / 2, 0), ink);
    }

    /// What a key does while Control is held.
    void Obey(Key key)
    {
        if (key == Key.A)
        {
            MoveCaret(0);
            MoveCaret(_text.Length, selecting: true);
        }
        if (key is Key.C or Key.X && SelectedText != "")
            Clipboard.Text = SelectedText;
        if (key == Key.X)
            Insert("");
        if (key == Key.V)
            Insert(Clipboard.Text.ReplaceLineEndings(Lines ? "\n" : " ").Replace('\t', ' '));
    }

    void MoveCaret(int to, bool selecting = false)
    {
        _caret = to;
        if (!selecting)
            _anchor = to;
        Relayout();
    }

    protected override void ArrangeChildren()
    {
        base.ArrangeChildren();
        if (!_label.Wrap)
            Slide(_window.Area.Width);
    }

    /// A line that is too long even in its smallest letters moves so that the caret stays in sight. Elsewhere it shows how it begins.
    void Slide(float room)
    {
        _label.Arrange(_label.Corner, new(Math.Max(room, _label.LeastWidth), _label.Area.Height));
        var caret = HasFocus ? _label.CaretAt(_caret).Left : 0;
        var slid = Math.Clamp(-_label.ScrolledBy.X, caret - room, caret);
        _label.ScrolledBy = new(-Math.Clamp(slid, 0, Math.Max(_label.Area.Width, caret) - room), 0);
    }

    SKRect CaretAt(int index)
    {
        var caret = _label.CaretAt(index);
        var origin = _label.To(this, Vector2.Zero);
        caret.Offset(origin.X, origin.Y);
        return caret;
    }

    /// The gap between two letters that is nearest to a point of the canvas.
    int IndexAt(Vector2 point) => System.Globalization.StringInfo.ParseCombiningCharacters(_text).Append(_text.Length)
        .MinBy(index => CaretAt(index) is var caret ? Vector2.DistanceSquared(ToCanvas(new(caret.MidX, caret.MidY)), point) : 0);
}
