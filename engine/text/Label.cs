namespace Engine;

/// Shows a text. What is too long for its place shrinks, and is cut at last.
public class Label : Node2D
{
    const float Shrunk = 0.7f, ShrinkStep = 0.96f;

    static readonly PerLoop<HashSet<string>> CutTexts = new(() => []);
    static readonly TextStyle Plain = new("", 36, SKColors.Black);

    [ThreadStatic] static SKPaint? _ink;

    string _text = "";
    TextStyle _style = Plain;
    SKColor? _color;
    Align _align;
    Align _alignDown = Align.Center;
    bool _wrap;
    int _maxLines;
    (float Least, float Most)? _autoSize;
    TextLayout? _layout;
    float _scale = 1;
    Vector2 _room;

    /// Every text that had to be cut. A screen is done when its longest texts leave this empty.
    public static IReadOnlyCollection<string> Cut => CutTexts.Value;

    /// Shown as it stands.
    public string Text
    {
        get => _text;
        set => Reset(ref _text, value ?? "");
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            if (value with { Color = default, Rim = null } == _style with { Color = default, Rim = null })
                Paint(ref _style, value);
            else
                Reset(ref _style, value);
        }
    }

    /// Instead of the style's colour.
    public SKColor? Color { get => _color; set => Paint(ref _color, value); }

    public Align Align { get => _align; set => Paint(ref _align, value); }
    public Align AlignDown { get => _alignDown; set => Paint(ref _alignDown, value); }

    /// Goes on in the next line where the width ends.
    public bool Wrap { get => _wrap; set => Reset(ref _wrap, value); }

    /// 0: as many as there is room for.
    public int MaxLines { get => _maxLines; set => Reset(ref _maxLines, value); }

    /// The smallest and largest letters with which the text may fill its place. Unless set: 70 % to 100 % of the style's size.
    public (float Least, float Most)? AutoSize { get => _autoSize; set => Reset(ref _autoSize, value); }

    public int LineCount => Laid().Lines.Count;

    /// Some of the text does not fit, however small its letters may get.
    public bool Overflows => Laid().Cut;

    public int CharsOnLine(int line) => line < LineCount ? Laid().Lines[line].Characters : 0;

    (float Least, float Most) Sizes => _autoSize is { } sizes ? (sizes.Least / _style.Size, sizes.Most / _style.Size) : (Shrunk, 1);

    protected override Vector2 MeasureContent(float maxWidth)
    {
        if (_text == "")
            return new(0, _style.Size * TextStyle.LineStep);
        var most = Sizes.Most;
        var layout = Typesetter.Lay(_text, _style, _wrap ? maxWidth / most : float.PositiveInfinity, _maxLines);
        return new(Math.Min(maxWidth, layout.Width * most), layout.Height * most);
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (_text == "")
            return;
        var layout = Laid();
        var count = canvas.Save();
        canvas.Translate(0, (Area.Height - layout.Height * _scale) * Share(_alignDown));
        canvas.Scale(_scale);
        _ink ??= new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (_style.Rim is { } rim)
        {
            (_ink.Color, _ink.Style, _ink.StrokeWidth) = (rim, SKPaintStyle.StrokeAndFill, _style.Size * TextStyle.RimWidth);
            DrawLines(canvas, layout, _style.Size * TextStyle.RimDrop);
        }
        (_ink.Color, _ink.Style) = (_color ?? _style.Color, SKPaintStyle.Fill);
        DrawLines(canvas, layout, 0);
        canvas.RestoreToCount(count);
    }

    void DrawLines(SKCanvas canvas, TextLayout layout, float drop)
    {
        var top = drop;
        for (var i = 0; i < layout.Lines.Count; i++)
        {
            var line = layout.Lines[i];
            if (line.Letters != null)
                canvas.DrawText(line.Letters, (Area.Width / _scale - line.Width) * Share(_align), top + line.Baseline, _ink!);
            top += line.Step;
        }
    }

    static float Share(Align align) => align switch { Align.Center => 0.5f, Align.End => 1, _ => 0 };

    /// The text as it fits the place that the label has, or would like to have as long as it has none.
    TextLayout Laid()
    {
        var room = Area.IsEmpty ? new(float.IsNaN(Width) ? float.PositiveInfinity : Width, float.PositiveInfinity) : new Vector2(Area.Width, Area.Height);
        if (_layout == null || room != _room)
            (_room, _layout) = (room, FitInto(room));
        return _layout;
    }

    TextLayout FitInto(Vector2 room)
    {
        var (least, most) = Sizes;
        // Sums of widths miss by a hair.
        room *= 1.002f;
        if (_wrap)
            for (_scale = most; _scale > least; _scale *= ShrinkStep)
            {
                var layout = Typesetter.Lay(_text, _style, room.X / _scale, _maxLines);
                if (!layout.Cut && !layout.BreaksWords && (layout.Lines.Count == 1 || layout.Height * _scale <= room.Y + _style.Size * _scale * 0.2f))
                    return layout;
            }
        else
        {
            var layout = Typesetter.Lay(_text, _style, float.PositiveInfinity, _maxLines);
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
        var layout = Typesetter.Lay(_text, _style, room.X / _scale, lines);
        if (layout.Cut)
            CutTexts.Value.Add(_text);
        return layout;
    }

    void Reset<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        _layout = null;
        // In a place of fixed size nobody else has to move.
        if (float.IsNaN(Width) || float.IsNaN(Height))
            Change(ref field, value);
        else
            Paint(ref field, value);
    }
}
