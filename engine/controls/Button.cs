namespace Engine;

/// Something to press. It has no look of its own: whoever derives from it draws its states.
public class Button : Node2D
{
    /// Seconds.
    const double DoubleClick = 0.5;

    static readonly PerRun<Action<Button>?> Listeners = new(() => null);

    bool _enabled = true;
    bool _over;
    bool _selected;
    Rect _pressedIn;
    double _appeared;

    public Button() => Solid = true;

    /// Any button at all, before its own listeners hear of it. It may have none.
    public static event Action<Button>? AnyClicked
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// Raised after the press effects, in the order in which the listeners came.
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

    /// The press that began here still goes on, even if the pointer has left.
    protected bool Held { get; private set; }

    /// Enter and Space press it, while it is the only such button in front.
    public virtual bool IsMain => false;

    public IReadOnlyList<Key> Shortcuts { get; set; } = [];

    /// One that covers the screen to catch any click does not look like a button.
    internal bool Invites => Usable && Area.Height < Canvas.LeastHeight;

    /// It takes presses in the whole window, also beside the canvas.
    public bool Anywhere { get; init; }

    /// A held button shrinks, but not away from the pointer on its edge.
    public override bool Contains(Vector2 canvasPoint) => Anywhere || Held && _pressedIn.Contains(canvasPoint) || base.Contains(canvasPoint);

    public Task OnClickAsync(CancellationToken token = default) => Tasks.Next(listener => Clicked += listener, listener => Clicked -= listener, token);

    /// Clicks from code; nothing happens when the button cannot be used.
    public void Press()
    {
        if (!Usable)
            return;
        BeforeClick();
        Guard.CallAll(Listeners.Value, this);
        Guard.CallAll(Clicked);
    }

    /// A click by key.
    public virtual void OnSubmit() => Press();

    /// The look follows the state; `instant` without any movement.
    protected virtual void StateChanged(ButtonState state, bool instant) { }

    protected virtual void BeforeClick() { }

    protected override void Appeared()
    {
        _appeared = Game.SeenTime;
        Held = false;
        _over = false;
        ShowState(instant: true);
    }

    protected internal override void PointerDown(PointerEvent e)
    {
        e.Take();
        // If the button becomes usable before she lets go, she has not meant to click it.
        if (!Usable)
            e.NoClick();
        _pressedIn = Box;
        Held = true;
        ShowState(instant: false);
    }

    protected internal override void PointerUp(PointerEvent e)
    {
        Held = false;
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

    /// The second half of the double click that opened a screen must not leave it through a button that is everywhere.
    protected internal override void Click(PointerEvent e)
    {
        if (!Anywhere || Pointer.Means(_appeared, most: DoubleClick))
            Press();
    }

    private protected override void UsableChanged() => ShowState(instant: false);

    void ShowState(bool instant)
    {
        var state = !_enabled || !InteractiveHere ? ButtonState.Disabled
            : Held && _over ? ButtonState.Pressed
            : _selected ? ButtonState.Selected
            : _over ? ButtonState.Highlighted
            : ButtonState.Normal;
        Lit = _over && !Held && Invites;
        if (state == State && !instant)
            return;
        State = state;
        StateChanged(state, instant);
    }
}
