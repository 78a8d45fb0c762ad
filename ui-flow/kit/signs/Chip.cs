namespace Vistrel;

/// A small label as wide as its text: a category, a state, a place.
public sealed class Chip : Node2D
{
    readonly Label _label;
    SKColor _tone = Hues.Info;

    /// With a label of its own it can show what changes by itself, such as a countdown.
    public Chip(Label? label = null)
    {
        Height = 56;
        Children = [_label = label ?? new Label()];
        _label.Align = Align.Center;
        Restyle();
    }

    public string Text { get => _label.Text; set => _label.Text = value; }

    public SKColor Tone
    {
        get => _tone;
        set
        {
            Paint(ref _tone, value);
            Restyle();
        }
    }

    protected override bool Snug => true;

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.4f, _tone);

    protected override void Resized() => Restyle();

    void Restyle()
    {
        _label.Style = Fonts.Label.At(Height * 0.6f).On(_tone);
        _label.Margins = new(Height * 0.4f, 0);
    }
}
