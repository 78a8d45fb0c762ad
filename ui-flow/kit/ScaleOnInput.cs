namespace Vistrel;

/// Lies behind something that is no button by itself, and makes it one: it gives way under the finger.
public sealed class ScaleOnInput : VistrelButton
{
    static readonly PlayAudioTriggerEffect Tap = new("Click");

    public ScaleOnInput(Node2D target, float pressedSize = 0.95f)
    {
        OnClickTriggerEffect = Tap;
        StateSwitcher = new(new SetScaleStateSwitcher(target, Vector2.One, Vector2.One, new(pressedSize), Vector2.One, Vector2.One) { Duration = 0.1f });
    }
}
