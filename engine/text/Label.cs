namespace Engine;

/// Shows a text. What is too long for its place shrinks, and is cut at last.
public partial class Label : Node2D
{
    const float Shrunk = 0.7f, ShrinkStep = 0.96f;

    /// Sums of widths miss by a hair, which must not begin another line.
    const float Hair = 1.002f;

    /// Unless `AutoSize` allows it, no letters shrink below this size. In a wide window, where pages are enlarged, they are 13 of 800 pixels high.
    const float Legible = 23.2f;

    static readonly PerLoop<HashSet<string>> CutTexts = new(() => []);
    static readonly TextStyle Plain = new("", 36, SKColors.Black);

    string _text = "";
    bool _tags;
    IReadOnlyList<Picture>? _inlays;
    TextStyle _style = Plain;
    bool _wrap;
    int _maxLines;
    (float Least, float Most)? _autoSize;
    TextLayout? _layout;
    float _scale = 1;
    Vector2 _room;

    /// Every text that had to be cut. A screen is done when its longest texts leave this empty.
    public static IReadOnlyCollection<string> Cut => CutTexts.Value;

    /// Shown as it stands, whatever it holds.
    public string Text { get => _text; set => Say(value, tags: false); }

    /// Reads the tags `b`, `color=#rrggbb` or `#rrggbbaa`, `size=NN%`, `voffset=N` and `sprite=N`. What players typed goes through `Escape`.
    public string Markup { get => _text; set => Say(value, tags: true); }

    /// The pictures that `sprite=N` means.
    public IReadOnlyList<Picture>? Inlays { get => _inlays; set => Reset(ref _inlays, value); }

    public TextStyle Style
    {
        get => _style;
        set
        {
            DropGradient();
            if (value.Fits(_style))
                Paint(ref _style, value);
            else
                Reset(ref _style, value);
        }
    }

    public bool Wrap { get => _wrap; set => Reset(ref _wrap, value); }

    /// 0: as many as there is room for.
    public int MaxLines { get => _maxLines; set => Reset(ref _maxLines, value); }

    /// The smallest and largest letters with which the text may fill its place. Unless set: 70 % to 100 % of the style's size, if they can be read.
    public (float Least, float Most)? AutoSize { get => _autoSize; set => Reset(ref _autoSize, value); }

    public int LineCount => Laid().Lines.Length;

    /// How wide the longest line is as it is printed.
    public float TextWidth => Laid().Width * _scale;

    /// Some of the text does not fit, however small its letters may get.
    public bool Overflows => Laid().Cut;

    (float Least, float Most) Sizes => _autoSize is { } sizes
        ? (sizes.Least / _style.Size, sizes.Most / _style.Size)
        : (Math.Clamp(Legible / _style.Size, Shrunk, 1), 1);

    public static string Escape(string text) => Engine.Markup.Escape(text);

    /// With tags if the other one reads them.
    public void CopyText(Label other) => Say(other._text, other._tags);

    public int CharsOnLine(int line) => line < LineCount ? Laid().Lines[line].Characters : 0;

    protected override Vector2 MeasureContent(float maxWidth)
    {
        if (_text == "")
            return new(0, _style.Size * TextStyle.LineStep);
        var (least, most) = Sizes;
        var room = maxWidth * Hair;
        var layout = Lay(_wrap ? room / most : float.PositiveInfinity, _maxLines);
        // A word that is too long for a line makes the letters smaller, and asks for no second line.
        for (var scale = most; _wrap && layout.BreaksWords && scale > least; scale *= ShrinkStep)
            if (Lay(room / scale, _maxLines) is { BreaksWords: false } whole)
                return new(Math.Min(maxWidth, whole.Width * scale), whole.Height * scale);
        return new(Math.Min(maxWidth, layout.Width * most), layout.Height * most);
    }

    void Say(string text, bool tags)
    {
        if (_tags != tags)
        {
            _layout = null;
            _tags = tags;
        }
        _glyphs = null;
        Reset(ref _text, text ?? "");
    }

    void Reset<T>(ref T field, T value)
    {
        if (_layout != null && EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _layout = null;
        // In a place of fixed size nobody else has to move.
        if (float.IsNaN(Width) || float.IsNaN(Height))
            Relayout();
        else
            Redraw();
    }

    TextLayout Lay(float width, int lines) =>
        Typesetter.Lay(new(_text, _tags, _inlays, _style.Font, _style.Weight, _style.Size, width, lines, _glyphs != null, Even));

    static float Own(float size) => float.IsNaN(size) ? float.PositiveInfinity : size;

    /// The text as it fits the place that the label has, or would like to have as long as it has none.
    TextLayout Laid()
    {
        var room = Area.IsEmpty ? new(Own(Width), Own(Height)) : new Vector2(Area.Width, Area.Height);
        if (_layout == null || room != _room)
        {
            _room = room;
            _layout = FitInto(room);
        }
        return _layout;
    }

    TextLayout FitInto(Vector2 room)
    {
        var (least, most) = Sizes;
        room *= Hair;
        if (_wrap)
            for (_scale = most; _scale > least; _scale *= ShrinkStep)
            {
                var layout = Lay(room.X / _scale, _maxLines);
                if (!layout.Cut && !layout.BreaksWords && (layout.Lines.Length == 1 || layout.Height * _scale <= room.Y + _style.Size * _scale * 0.2f))
                    return layout;
            }
        else
        {
            var layout = Lay(float.PositiveInfinity, _maxLines);
            _scale = Math.Min(most, room.X / Math.Max(1, layout.Width));
            if (_scale >= least)
                return layout;
        }
        _scale = least;
        return CutTo(room);
    }

    TextLayout CutTo(Vector2 room)
    {
        var step = _style.Size * TextStyle.LineStep * _scale;
        var lines = !_wrap ? 1 : (int)Math.Clamp((room.Y + step * 0.2f) / step, 1, _maxLines == 0 ? 1000 : _maxLines);
        var layout = Lay(room.X / _scale, lines);
        if (layout.Cut)
            CutTexts.Value.Add(_text);
        return layout;
    }
}
