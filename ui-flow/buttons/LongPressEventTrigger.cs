namespace Vistrel;

/// Tells that its parent, anything solid, is pressed, before any click, and again when it is held for a while. A `VistrelButton` has one as `LongPress`.
public sealed class LongPressEventTrigger : Node, IPointerListener
{
    Routine? _holding;

    public event Action? OnPointerDown;

    /// Raised once for each long press, which is then no click any more.
    public event Action? OnLongPress;

    /// In seconds.
    public float DurationThreshold { get; set; } = 1;

    /// True until the finger is lifted or has left.
    public bool IsPointerDown { get; private set; }

    public Task OnPointerDownAsync(CancellationToken token) => Tasks.Next(listener => OnPointerDown += listener, listener => OnPointerDown -= listener, token);

    public Task OnLongPressAsync(CancellationToken token) => Tasks.Next(listener => OnLongPress += listener, listener => OnLongPress -= listener, token);

    public void Hear(PointerSignal signal)
    {
        if (signal == PointerSignal.Down)
            Begin();
        else if (signal != PointerSignal.Enter)
            End();
    }

    protected override void Disappeared() => End();

    void Begin()
    {
        End();
        if (Parent is Button { Usable: false } or Node2D { InteractiveHere: false })
            return;
        IsPointerDown = true;
        _holding = Run(Hold);
        Guard.CallAll(OnPointerDown);
    }

    /// A key goes down and up at once.
    internal void Submit() => Guard.CallAll(OnPointerDown);

    void End()
    {
        IsPointerDown = false;
        _holding?.Stop();
    }

    async Task Hold(CancellationToken token)
    {
        // Her finger does not hurry when the game does.
        await Game.Seconds(DurationThreshold, token, Clock.Real);
        Pointer.NoClick();
        Guard.CallAll(OnLongPress);
    }
}
