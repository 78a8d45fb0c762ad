namespace Vistrel;

/// Lies behind something that is no button by itself, and makes it one: it gives way under the finger, and bounces back.
public sealed class ScaleOnInput : VistrelButton
{
    readonly ITriggerEffect _settle;
    bool _sunk;

    public ScaleOnInput(Node2D target, float pressedScale = 0.95f, float punchScale = 1.05f, float duration = 0.3f)
    {
        ITriggerEffect Punch(float peak, float rest) => new EventTriggerEffect(() =>
        {
            _sunk = rest != 1;
            PunchScaleEffect.Punch(target, peak, rest, duration);
        });
        OnClickTriggerEffect = PlayAudioTriggerEffect.Click;
        PointerDownTriggerEffect = PointerEnterTriggerEffect = Punch(pressedScale, pressedScale);
        PointerUpTriggerEffect = Punch(punchScale, 1);
        PointerExitTriggerEffect = _settle = Punch(1, 1);
    }

    protected override void StateChanged(ButtonState state, bool instant)
    {
        base.StateChanged(state, instant);
        // Switched off or hidden under the finger, it hears of no release.
        if (_sunk && (instant || state == ButtonState.Disabled))
            _settle.Trigger();
    }
}
