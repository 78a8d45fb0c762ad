namespace Engine;

/// One character of a label, which can move and colour by itself.
public sealed class Glyph
{
    readonly Label _label;
    Vector2 _offset;
    float _angle, _scale = 1, _alpha = 1;
    SKColor? _color;

    internal Glyph(Label label, int line, bool visible)
    {
        _label = label;
        Line = line;
        Visible = visible;
    }

    public int Line { get; }

    /// False for spaces and line breaks.
    public bool Visible { get; }

    /// In canvas units, y up. It shrinks with the text.
    public Vector2 Offset { get => _offset; set => Set(ref _offset, value); }

    /// Degrees, to the left.
    public float Angle { get => _angle; set => Set(ref _angle, value); }
    public float Scale { get => _scale; set => Set(ref _scale, value); }

    /// Instead of the label's colour.
    public SKColor? Color { get => _color; set => Set(ref _color, value); }

    /// How opaque the letter is, with its rim and shadow. The colours stay, also those that run into each other.
    public float Alpha { get => _alpha; set => Set(ref _alpha, value); }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _label.Redraw();
    }
}
