namespace Wendlow;

/// The few questions that the board and the map ask about the player's finger.
public static class InputHandler
{
    /// Zero without a touch, which nobody may take for a place.
    public static Vector2 GetPosition() => Pointer.Touches is [var touch, ..] ? touch.Position : Vector2.Zero;

    public static bool GetInputDown() => Pointer.WentDown;

    public static bool GetInputHold() => Pointer.Held && !Pointer.WentDown;

    public static bool GetInputUp() => Pointer.WentUp;

    /// A button or a list lies under the pointer, so the scene below must not react.
    public static bool IsPointerOverUi() => Pointer.OverInterface;

    /// What this finger touches is the element or lies in it. The mouse is the only finger there is, so it answers for every id.
    public static bool IsPointerOverUi(Node? element, int pointerId) => element != null && Pointer.IsOver(element);
}
