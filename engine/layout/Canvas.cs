namespace Engine;

/// The portrait area in which the interface lies: 1080 units wide and 1920 high, higher in taller windows, centred in wide ones.
/// Its origin is the middle, y runs up. Screen points are pixels that count from the window's lower left corner.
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

    /// The window is wider than high, as most are on a desk: pages use all of its width.
    public static bool Lies => Current.ScreenSize.X > Current.ScreenSize.Y;

    /// Of what pages can use.
    public static float PageWidth => Lies ? WindowWidth : Width;

    /// In a window that lies, pages, counters and popups are so many times as large as on an upright one.
    public static float Closeup => Current.Closeup;

    /// Pixels for one unit of what is largest. Whatever is painted once and kept is painted for it.
    public static float Detail => Scale * Closeup;

    /// How many things can lie beside each other, each at least so wide. An upright canvas has the usual number, and so has whoever wants no more.
    public static int Fitting(float room, float least, float gap, int usual) =>
        least > 0 && room > Width ? Math.Max(usual, (int)((room + gap) / (least + gap))) : usual;

    static Interface Current => GameLoop.Current.Interface;

    public static Vector2 FromScreen(Vector2 pixels) => (pixels - Current.ScreenSize / 2) / Scale;

    public static Vector2 ToScreen(Vector2 point) => point * Scale + Current.ScreenSize / 2;
}
