namespace Engine;

/// The keyboard in this frame.
public static class Keys
{
    static RawInput Input => GameLoop.Current.Input;

    /// Escape was struck and nobody has taken it yet.
    public static bool Back => Input.Back;

    public static string Typed => Input.Typed;

    public static void TakeBack() => Input.TakeBack();

    public static bool WentDown(Key key) => Input.Struck.Contains(key);
}
