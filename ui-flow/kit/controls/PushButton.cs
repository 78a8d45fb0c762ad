/*
 * Lays a main text and an optional smaller note on the face of a slab. Both labels go to the base
 * as its content, so they sink with the face. A change of size, tone, state or note ends in
 * `Restyle`, which works out font sizes and margins anew from the height.
 */
namespace Vistrel;

/// The usual button of a screen: says what it does, and perhaps in a smaller second line what it costs.
public sealed class PushButton : SlabButton
{
    readonly Label _text, _note;

    public PushButton(string text = "", SKColor? tone = null) : this(text, tone ?? Hues.Go, new Label(), new Label())
    {
    }

    /// <summary>
    /// Takes the labels as parameters, so that the same two can go to the base and into the fields.
    /// The fields come before `Note`, whose setter runs `Restyle`, which reads them.
    /// </summary>
    PushButton(string text, SKColor tone, Label label, Label note) : base(tone, Radii.Card, 14, label, note)
    {
        _text = label;
        _note = note;
        _text.Align = Align.Center;
        _note.Align = Align.Center;
        Height = Sizes.Button;
        Text = text;
        Note = "";
    }

    public string Text { get => _text.Text; set => _text.Text = value; }

    /// <summary>
    /// `Spends` implies `Keyless`, so a button that pays is not main, even in `Hues.Go`.
    /// </summary>
    public override bool IsMain => (Tone == Hues.Go || Tone == Hues.Play) && !Keyless;

    /// May hold pictures, such as the price with its coin.
    public string Note
    {
        get => _note.Text;
        set
        {
            _note.Text = value;
            _note.Active = value != "";
            Restyle();
        }
    }

    protected override void Resized()
    {
        Radius = Math.Min(Area.Height * 0.3f, Radii.Card);
        Lip = Area.Height > 110 ? 14 : 10;
        // Comes after `Lip`, which it subtracts from the height.
        Restyle();
    }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var text = _text.Measure(maxWidth);
        var note = _note.Measure(maxWidth);
        return new(Math.Max(text.X, _note.Active ? note.X : 0) + 2 * Gaps.L, Sizes.Button);
    }

    protected override void Restyle()
    {
        var height = Area.Height - Lip;
        var style = Fonts.Heading.On(Ground);
        var side = Math.Min(Gaps.M, height * 0.16f);
        if (!_note.Active)
        {
            _text.Style = style.At(Math.Min(56, height * 0.46f));
            _text.Margins = new(side, 0);
            return;
        }
        // On a face 100 high the text is 38 in the upper 66, and the note 30 between 60 and 92.
        _text.Style = style.At(height * 0.38f);
        _text.Margins = new(side, 0, side, height * 0.34f);
        _note.Style = style.At(height * 0.3f);
        _note.Margins = new(side, height * 0.6f, side, height * 0.08f);
    }
}
