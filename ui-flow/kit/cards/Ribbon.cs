namespace Vistrel;

/// Where the player is: a folded cloth ribbon, as wide as its text.
public sealed class Ribbon : Node2D
{
    readonly Label _label;
    SKColor _tone = Hues.Title;
    float _unfolded = 1;

    public Ribbon(string text = "")
    {
        Height = 112;
        Children = [_label = new Label { Text = text, Align = Align.Center, Margins = new(46, 0, 46, 8) }];
        Restyle();
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Relayout();
        }
    }

    public SKColor Tone
    {
        get => _tone;
        set
        {
            Paint(ref _tone, value);
            Restyle();
        }
    }

    /// How far the tails are out, 0 to 1.
    public float Unfolded { get => _unfolded; set => Paint(ref _unfolded, value); }

    /// A text with tags, and the pictures that they mean.
    public void SetMarkup(string markup, IReadOnlyList<Picture>? inlays)
    {
        _label.Markup = markup;
        _label.Inlays = inlays;
        Relayout();
    }

    protected override Vector2 MeasureContent(float maxWidth) =>
        new(Math.Clamp(_label.Measure(float.PositiveInfinity).X + 130, 420, 800), Height);

    protected override void Resized() => Restyle();

    protected override bool Snug => true;

    protected override void Draw(SKCanvas canvas)
    {
        var half = Area.Width / 2;
        var height = Area.Height;
        var low = 24f;
        var end = height + 8;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            float At(float fromMiddle) => half + side * fromMiddle;
            var inner = At(half - 30);
            var outer = At(half - 30 + 92 * _unfolded);
            var notch = At(half - 30 + 62 * _unfolded);
            canvas.Shape(_tone.Deep(0.82f), new(inner, low), new(outer, low), new(notch, (low + end) / 2), new(outer, end), new(inner, end));
            canvas.Shape(_tone.Deep(0.5f), new(At(half), height - 12), new(inner, height - 12), new(inner, end));
        }
        var slab = Surface.Slab(_tone, 18, 8);
        slab.Draw(canvas, Area);
        var face = slab.Face(Area);
        DrawStitches(canvas, face, face.Top + 13);
        DrawStitches(canvas, face, face.Bottom - 11);
    }

    static void DrawStitches(SKCanvas canvas, SKRect face, float y)
    {
        for (var x = face.Left + 20; x < face.Right - 30; x += 26)
            canvas.Stroke(SKColors.White.Fade(0.45f), 3, x, y, Math.Min(x + 13, face.Right - 18), y);
    }

    void Restyle() => _label.Style = Fonts.Title.At(Height * 0.57f).On(_tone);
}
