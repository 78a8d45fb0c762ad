namespace Olvix;

/// The colours of a header, such as those of a new card and of a duplicate.
public sealed record BigHeaderTextGraphic(VertexGradient Gradient, SKColor BackgroundInnerColor, SKColor BackgroundColor);

/// The large header of a great moment: letters that run from one colour to another, in two rims, over a shadow.
public class BigHeaderText : AnimatedTMPTextArc
{
    public static readonly BigHeaderTextGraphic White = new(new(SKColors.White, Hues.Sand), Hues.Ink, Hues.Night.Deep(0.7f));
    public static readonly BigHeaderTextGraphic Golden = new(new(Hues.Gold.Pale(0.5f), Hues.Gold), Hues.Gold.Deep(0.42f), Hues.Gold.Deep(0.3f));

    public BigHeaderText(string text = "", float size = 110)
    {
        Text = text;
        Style = Fonts.Title.At(size) with { Shadow = Hues.Shadow.Fade(0.25f) };
        SetGraphics(White);
    }

    /// The text is the key of a text.
    public bool IsI2Term { get; init; }

    // The colours show with the next `UpdateElements`.
    public VertexGradient TextGradient { get; set; }
    public SKColor BackgroundInnerColor { get; set; }
    public SKColor BackgroundColor { get; set; }

    protected override bool VisibleAtRest => !Autoplay;

    /// The text may hold tags. Their colours reach the letters, not the rims.
    public void SetText(string text)
    {
        Text = text;
        UpdateElements();
    }

    public void SetGraphics(BigHeaderTextGraphic graphic)
    {
        TextGradient = graphic.Gradient;
        BackgroundInnerColor = graphic.BackgroundInnerColor;
        BackgroundColor = graphic.BackgroundColor;
        UpdateElements();
    }

    public void UpdateElements()
    {
        // What has been translated already is no key any more, and stays.
        Markup = IsI2Term ? Terms.OrText(Text) : Text;
        Style = TextGradient.On(Style) with { Rim = BackgroundInnerColor, OuterRim = BackgroundColor };
    }

    protected override void Appeared()
    {
        UpdateElements();
        base.Appeared();
    }
}
