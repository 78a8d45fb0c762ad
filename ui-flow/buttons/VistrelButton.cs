namespace Vistrel;

/// Base of nearly all buttons: a look for each state, and effects for all that a finger does. By itself it cannot be seen; the usual one is `PushButton`.
public class VistrelButton : Button
{
    const float KeyPressSeconds = 0.12f;

    bool _held, _isHovering;

    public StateChanger<ButtonState>? StateSwitcher { get; set; }

    public ITriggerEffect? PointerDownTriggerEffect { get; set; }

    /// Set off only when the finger is lifted over the button.
    public ITriggerEffect? PointerUpTriggerEffect { get; set; }

    /// Set off before all who listen to the click.
    public ITriggerEffect? OnClickTriggerEffect { get; set; }

    /// Set off when the finger leaves the held button, and when it comes back.
    public ITriggerEffect? PointerExitTriggerEffect { get; set; }
    public ITriggerEffect? PointerEnterTriggerEffect { get; set; }

    /// For what happens at the press already, or only when the button is held.
    public LongPressEventTrigger LongPress => field ??= Add(new LongPressEventTrigger());

    /// Where the button was last pressed, in pixels of the window. Menus open there.
    public Vector2 LastInputPosition { get; private set; }

    /// A click by key. The button looks pressed for a moment, since no finger holds it.
    public override void OnSubmit()
    {
        if (Usable)
            Children.OfType<LongPressEventTrigger>().FirstOrDefault()?.Submit();
        Press();
        if (!Usable)
            return;
        StateChanged(ButtonState.Pressed, instant: false);
        Run(async token =>
        {
            await Game.Seconds(KeyPressSeconds, token, Clock.Real);
            StateChanged(State, instant: false);
        });
    }

    protected override void BeforeClick() => OnClickTriggerEffect?.Trigger();

    protected override void StateChanged(ButtonState state, bool instant)
    {
        if (instant)
            StateSwitcher?.SetState(state);
        else
            StateSwitcher?.SetStateAnimated(state, this);
    }

    protected override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        if (!Enabled)
            return;
        LastInputPosition = e.Touch.Position;
        _held = true;
        _isHovering = true;
        PointerDownTriggerEffect?.Trigger();
    }

    protected override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        _held = false;
        if (!Enabled || !_isHovering)
            return;
        _isHovering = false;
        PointerUpTriggerEffect?.Trigger();
    }

    protected override void PointerEnter(PointerEvent e)
    {
        base.PointerEnter(e);
        if (!Enabled || !_held)
            return;
        _isHovering = true;
        PointerEnterTriggerEffect?.Trigger();
    }

    protected override void PointerExit(PointerEvent e)
    {
        base.PointerExit(e);
        if (!Enabled || !_held)
            return;
        _isHovering = false;
        PointerExitTriggerEffect?.Trigger();
    }

    protected override void Disappeared()
    {
        _held = false;
        _isHovering = false;
    }
}
