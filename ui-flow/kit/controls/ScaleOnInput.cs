namespace Vistrel;

/// Lets `target` give way while its own parent is pressed, and bounce back. The parent is a button or anything else that is solid.
public sealed class ScaleOnInput(Node2D target, float pressedScale = 0.95f, float punchScale = 1.05f, float duration = 0.3f) : Node, IPointerListener
{
    bool _startedInput;
    bool _isSelected;

    /// While it is switched off, a press moves nothing.
    public Button? Selectable => Parent as Button;

    /// A button without a look, to lie behind something that is none by itself.
    public static VistrelButton ButtonFor(Node2D target, float pressedScale = 0.95f) =>
        new() { OnClickTriggerEffect = PlayAudioTriggerEffect.Click, Children = [new ScaleOnInput(target, pressedScale)] };

    void IPointerListener.Hear(PointerSignal signal)
    {
        var usable = Selectable?.Enabled ?? true;
        switch (signal)
        {
            case PointerSignal.Down when usable:
            case PointerSignal.Enter when usable && _startedInput:
                _startedInput = true;
                Bounce(pressedScale, held: true);
                break;
            case PointerSignal.Exit when _startedInput:
                Bounce(1, held: false);
                break;
            case PointerSignal.Up:
                Release(punchScale);
                break;
        }
    }

    /// If it was hidden under the finger, it has not heard of the release.
    protected override void Appeared() => Release(1);

    void Release(float peak)
    {
        if (_isSelected)
            Bounce(peak, held: false);
        _startedInput = false;
    }

    void Bounce(float peak, bool held)
    {
        _isSelected = held;
        PunchScaleEffect.Punch(target, peak, held ? pressedScale : 1, duration);
    }
}
