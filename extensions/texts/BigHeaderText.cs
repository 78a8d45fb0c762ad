namespace Olvix;

/// The colours of a header, such as those of a new card and of a duplicate.
public sealed record BigHeaderTextGraphic(SKColor Top, SKColor Feet, SKColor BackgroundInnerColor, SKColor BackgroundColor);

/// The large header of a great moment: letters that run from one colour to another, in a thick rim that stands on a second one.
public class BigHeaderText : AnimatedTMPTextArc
{
    public static readonly BigHeaderTextGraphic White = new(SKColors.White, Hues.Sand, Hues.Ink, Hues.Night.Deep(0.7f));
    public static readonly BigHeaderTextGraphic Golden = new(Hues.Gold.Pale(0.5f), Hues.Gold, Hues.Gold.Deep(0.42f), Hues.Gold.Deep(0.3f));

    public BigHeaderText(string text = "", float size = 110)
    {
        Text = text;
        Style = Fonts.Title.At(size);
        SetGraphics(White);
    }

    protected override bool VisibleAtRest => !Autoplay;

    public void SetGraphics(BigHeaderTextGraphic graphic) =>
        Style = Style with { Color = graphic.Top, Feet = graphic.Feet, Rim = graphic.BackgroundInnerColor, Shadow = graphic.BackgroundColor };
}
