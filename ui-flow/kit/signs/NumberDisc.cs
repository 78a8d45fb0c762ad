namespace Vistrel;

/// A numbered station on a way. It is golden, so whoever shows one that is not reached yet gives it another tone.
public sealed class NumberDisc : Node2D
{
    const float Ring = 7;

    readonly Label _number = new() { Align = Align.Center, Margins = new(Ring + 4, 0) };

    public NumberDisc()
    {
        Size = new(96);
        Touchable = false;
        Children = [_number];
        Tone = Hues.Gold;
    }

    public string Text { get => _number.Text; set => _number.Text = value; }

    public SKColor Tone
    {
        get;
        set
        {
            Paint(ref field, value);
            _number.Style = Fonts.Number.In(value.IsLight ? Hues.Ink : SKColors.White);
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, SKColors.White);
        canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 - Ring, Tone);
    }
}
