namespace Engine;

/// The area that always fits into the window: 1080 units wide and 1920 high, higher in taller windows, in the middle of wide ones.
/// There, pages reach beyond it to both edges (`Spread`), and what lies on them is larger.
/// The origin is the middle, y runs up. Screen points are pixels that count from the window's lower left corner.
public static class Canvas
{
    public const float Width = 1080, LeastHeight = 1920;

    /// Canvas units that make one unit of the scene.
    public const float PerWorldUnit = 100;

    public static Vector2 Size => Current.CanvasSize;

    /// In canvas units: more than `Width` in a wide window.
    public static float WindowWidth => Current.ScreenSize.X / Scale;

    /// Pixels for one unit.
    public static float Scale => Current.Scale;

    /// The window is wider than a column, as most are on a desk. A node's `FitWindow` is the place to ask.
    public static bool Wide => Current.Wide;

    /// What pages and hints can use of the window's width.
    public static float PageWidth => Wide ? WindowWidth : Width;

    /// How many times as large things are on the pages, counters and popups of a wide window, or how small where it is hardly wide. 1 in an upright one.
    public static float Closeup => Current.Closeup;

    /// The nearest size to this one between the usual one and that of the pages.
    public static float Between(float scale) => Math.Clamp(scale, Math.Min(1, Closeup), Math.Max(1, Closeup));

    /// The size of a page in its own units.
    public static Vector2 Page => new Vector2(PageWidth, Size.Y) / Closeup;

    /// A wide window that is not almost a column: there is room to stand beside each other.
    public static bool Broad => Wide && Page.Y <= 2200;

    /// Pixels for one unit of what is largest. Whatever is painted once and kept is painted for it.
    public static float Detail => Scale * Math.Max(1, Closeup);

    /// How many things, each at least so wide, lie beside each other. Without more room than on an upright canvas it is the usual number.
    public static int Fitting(float room, float least, float gap, int usual) =>
        least > 0 && room > Width ? Math.Max(usual, (int)((room + gap) / (least + gap))) : usual;

    static Interface Current => GameLoop.Current.Interface;

    public static Vector2 FromScreen(Vector2 pixels) => (pixels - Current.ScreenSize / 2) / Scale;

    public static Vector2 ToScreen(Vector2 point) => point * Scale + Current.ScreenSize / 2;
}
