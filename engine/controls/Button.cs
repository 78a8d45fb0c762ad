namespace Engine;

/// Something to press. It has no look of its own: whoever derives from it draws its states.
public class Button : Node2D
{
    bool _enabled = true;
    bool _down;
    bool _over;
    bool _selected;

    public Button() => Solid = true;

    /// Comes after the press effects, in the order in which the listeners came.
    public event Action? Clicked;

    /// The button's own flag; `Usable` asks the groups above as well.
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            ShowState(instant: false);
        }
    }

    public bool Selected
    {
        get => _selected;
        set
        {
            if (_selected == value)
                return;
            _selected = value;
            ShowState(instant: false);
        }
    }

    public bool Usable => _enabled && Shown && InteractiveHere;

    public ButtonState State { get; private set; }

    /// Waits for the next click.
    public Task OnClickAsync(CancellationToken token = default) => Tasks.Next(listener => Clicked += listener, listener => Clicked -= listener, token);

    /// Clicks from code; nothing happens when the button cannot be used.
    public void Press()
    {
        if (!Usable)
            return;
        BeforeClick();
        Guard.CallAll(Clicked);
    }

    /// The look follows the state; `instant` without any movement.
    protected virtual void StateChanged(ButtonState state, bool instant) { }

    /// The effects of a click, before its listeners.
    protected virtual void BeforeClick() { }

    protected override void Appeared()
    {
        _down = false;
        _over = false;
        ShowState(instant: true);
    }

    protected internal override void PointerDown(PointerEvent e)
    {
        e.Take();
        _down = true;
        ShowState(instant: false);
    }

    protected internal override void PointerUp(PointerEvent e)
    {
        _down = false;
        ShowState(instant: false);
    }

    protected internal override void PointerEnter(PointerEvent e)
    {
        _over = true;
        ShowState(instant: false);
    }

    protected internal override void PointerExit(PointerEvent e)
    {
        _over = false;
        ShowState(instant: false);
    }

    protected internal override void Click(PointerEvent e) => Press();

    private protected override void UsableChanged() => ShowState(instant: false);

    void ShowState(bool instant)
    {
        var state = !_enabled || !InteractiveHere ? ButtonState.Disabled
            : _down && _over ? ButtonState.Pressed
            : _selected ? ButtonState.Selected
            : _over ? ButtonState.Highlighted
            : ButtonState.Normal;
        if (state == State && !instant)
            return;
        State = state;
        StateChanged(state, instant);
    }
}
