namespace Vistrel;

/// Heights of the parts that screens are made of, lips included. That of popups is their width.
public static class Sizes
{
    public const float Button = 132, SmallButton = 96, ButtonWidth = 540, Tool = 120, Close = 92, Pill = 68, Row = 124, TabBar = 150, Popup = 1000;

    /// A picture within a line of small text.
    public const float InlineIcon = 46;

    /// What the balances take of the upper edge of a page.
    public const float Balances = 148;
}
