namespace Vistrel;

/// Colours by what they mean. A screen names a meaning, never a value.
public static class Hues
{
    /// Cards, popups and quiet buttons; the hollows in them; their cut edge.
    public static readonly SKColor Paper = Hex(0xFFFBF2), Sand = Hex(0xF6EBD6), Board = Hex(0xDFCBA4);

    /// Text on paper, and second text.
    public static readonly SKColor Ink = Hex(0x2B335C), Quiet = Hex(0x5F6485);

    /// Balances, time and toasts over the scene; dims it behind popups.
    public static readonly SKColor Night = Hex(0x1F2A55);

    /// Moves the game on. One button a screen.
    public static readonly SKColor Play = Hex(0xFF8A2B);

    /// Gain, pay, agree; a right answer; switched on.
    public static readonly SKColor Go = Hex(0x3DBF68);

    /// Look, ask, turn a page.
    public static readonly SKColor Info = Hex(0x38A7E8);

    /// The ribbon: where you are.
    public static readonly SKColor Title = Hex(0xFF6B4A);

    /// Progress, the chosen tab, what is yours.
    public static readonly SKColor Gold = Hex(0xFFC23D);

    /// For a limited time.
    public static readonly SKColor Event = Hex(0x8B6BF2);

    /// Wrong, broken, waiting for you. Never decoration.
    public static readonly SKColor Alert = Hex(0xE8354E);

    /// Cannot be pressed now.
    public static readonly SKColor Off = Hex(0xB7BACB);

    public static readonly SKColor Common = Hex(0x93A2BC), Rare = Info, Epic = Event, Mythic = Hex(0xF0589B), Legendary = Hex(0xFFAE1F);

    /// The shadow under everything that is raised.
    public static readonly SKColor Shadow = new(20, 30, 70);

    public static SKColor Hex(uint rgb) => new(0xFF000000 | rgb);

    extension(SKColor color)
    {
        /// Darker: `by` is the share of the colour that stays.
        public SKColor Deep(float by = 0.76f) => Calc.Blend(SKColors.Black, color, by);

        /// Lighter: `by` is the share of white that comes in.
        public SKColor Pale(float by = 0.2f) => Calc.Blend(color, SKColors.White, by);

        /// As opaque as this, 0 to 1. What may lie beyond goes through `GetWithAlpha`.
        public SKColor Fade(float to) => color.WithAlpha((byte)(255 * to));

        /// Dark text stands on it, on all others white text with a rim.
        public bool IsLight => color.Red * 0.3f + color.Green * 0.59f + color.Blue * 0.11f > 190;
    }
}
