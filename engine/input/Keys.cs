namespace Engine;

/// The keyboard in this frame.
public static class Keys
{
    static RawInput Input => GameLoop.Current.Input;

    /// Escape was struck and nobody has taken it yet.
    public static bool Back => Input.Back;

    /// Enter or Space was struck and no button was there for it: where a click anywhere leads on, this does too.
    public static bool GoOn => Input.GoesOn;

    public static bool Shifting => Input.Shifting;

    public static string Typed => Input.Typed;

    /// All letters and keys in their order. In a slow frame there may be many.
    public static ReadOnlySpan<Stroke> Strokes => Input.Strokes;

    public static void TakeBack() => Input.TakeBack();

    /// The same for the keys as `Pointer.Means` for clicks, in the frame in which one is struck.
    public static bool Means(double since, double least = 0, double most = 2.5) => Input.KeysMean(since, least, most);

    /// What was struck is no second half of a double press.
    public static bool IsOther => Input.IsOtherKey;

    public static bool WentDown(Key key) => Input.Struck.Contains(key);
}
