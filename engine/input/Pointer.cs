namespace Engine;

/// Mouse or finger in this frame, whatever lies under it. Positions are pixels from the lower left corner.
public static class Pointer
{
    static readonly Touch[] None = [];
    static readonly PerLoop<Touch[]> One = new(() => new Touch[1]);

    static RawInput Input => GameLoop.Current.Input;

    /// At most one so far, since the window tells of no more. Maps and boards already know what two fingers mean.
    public static IReadOnlyList<Touch> Touches
    {
        get
        {
            if (Input.Touch is not { } touch)
                return None;
            One.Value[0] = touch;
            return One.Value;
        }
    }

    public static bool WentDown => Input.Touch?.Phase == TouchPhase.Began;
    public static bool Held => Input.Touch is { Phase: not TouchPhase.Ended };
    public static bool WentUp => Input.Touch?.Phase == TouchPhase.Ended;
    public static Vector2 Position => Input.Place;
    public static float Wheel => Input.Wheel;

    /// Dots on an inch of the screen, for distances that a finger feels.
    public static float Dpi { get; set; } = 96;

    /// A solid node lies under the pointer, so the scene does not get it.
    public static bool OverInterface => GameLoop.Current.Pointing.Over != null;

    public static bool IsOver(Node node) => GameLoop.Current.Pointing.Over?.IsWithin(node) == true;

    /// Whether a click now can be meant for what has stood here since that moment: it takes her `least` seconds to see it.
    /// While she clicks on and on from before, she means what was here then, but not for longer than `most`.
    public static bool Means(double since, double least = 0, double most = 2.5) => GameLoop.Current.Pointing.Means(since, least, most);

    /// The present press is the second half of a double click, or a later one of a series.
    public static bool Repeats => Input.Touch != null && GameLoop.Current.Pointing.Repeated;

    /// The present press will not become a click, whatever follows.
    public static void NoClick() => GameLoop.Current.Pointing.NoClick();
}
