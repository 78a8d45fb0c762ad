namespace Vistrel;

/// Heights of the parts that screens are made of, lips included.
public static class Sizes
{
    public const float Button = 132, SmallButton = 96, ButtonWidth = 540, Tool = 120, Close = 92, Pill = 68, Row = 124, TabBar = 150;

    /// How wide the card of a popup is, and how wide that of a list or a page may be in a wide window.
    public const float Popup = 1000, BroadPopup = 1960;

    /// A picture within a line of small text.
    public const float InlineIcon = 46;

    /// What the balances take of the upper edge of a page.
    public const float Balances = 148;
}
