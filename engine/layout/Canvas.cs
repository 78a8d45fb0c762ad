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

    static Interface Current => GameLoop.Current.Interface;

    public static Vector2 FromScreen(Vector2 pixels) => (pixels - Current.ScreenSize / 2) / Scale;

    public static Vector2 ToScreen(Vector2 point) => point * Scale + Current.ScreenSize / 2;
}
