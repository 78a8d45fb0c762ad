namespace Vistrel;

/// The texts of the game by their part in it. On paper as they are; on colour `On` gives them a rim.
public static class Fonts
{
    public static readonly TextStyle Title = new("baloo-2", 64, Hues.Ink) { Weight = 800 };
    public static readonly TextStyle Heading = new("baloo-2", 50, Hues.Ink) { Weight = 800 };
    public static readonly TextStyle Label = new("baloo-2", 40, Hues.Ink) { Weight = 700 };
    public static readonly TextStyle Number = Label;
    public static readonly TextStyle Body = new("baloo-2", 36, Hues.Ink) { Weight = 600 };
    /// 13 pixels high in a window of 800.
    public static readonly TextStyle Small = new("baloo-2", 31.2f, Hues.Quiet) { Weight = 700 };

    /// An amount that is won, over whatever lies below.
    public static readonly TextStyle Prize = Title.At(90).In(SKColors.White, Hues.Ink);

    extension(TextStyle style)
    {
        public TextStyle At(float size) => style with { Size = size };

        public TextStyle In(SKColor color, SKColor? rim = null) => style with { Color = color, Rim = rim };

        /// Ink on light colours, white with a rim on all others.
        public TextStyle On(SKColor tone) => tone.IsLight ? style.In(Hues.Ink) : style.In(SKColors.White, tone.Deep(0.62f));
    }
}
