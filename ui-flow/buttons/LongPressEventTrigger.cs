namespace Vistrel;

/// Tells that a button is pressed, without waiting for the click, and tells again when it is held for a while.
public sealed class LongPressEventTrigger
{
    readonly VistrelButton _button;
    Routine? _holding;

    internal LongPressEventTrigger(VistrelButton button) => _button = button;

    public event Action? OnPointerDown;

    /// Once for each press, which is then no click any more.
    public event Action? OnLongPress;

    /// Seconds after which a press is a long one.
    public float DurationThreshold { get; set; } = 1;

    /// Until the finger is lifted or has left the button.
    public bool IsPointerDown { get; private set; }

    public Task OnPointerDownAsync(CancellationToken token) => Tasks.Next(listener => OnPointerDown += listener, listener => OnPointerDown -= listener, token);

    public Task OnLongPressAsync(CancellationToken token) => Tasks.Next(listener => OnLongPress += listener, listener => OnLongPress -= listener, token);

    internal void Begin(PointerEvent press)
    {
        End();
        if (!_button.Usable)
            return;
        IsPointerDown = true;
        _holding = _button.Run(token => Hold(press, token));
        Guard.CallAll(OnPointerDown);
    }

    internal void End()
    {
        IsPointerDown = false;
        _holding?.Stop();
    }

    async Task Hold(PointerEvent press, CancellationToken token)
    {
        var since = Game.Time;
        await Game.Until(() => Game.Time - since > DurationThreshold, token);
        press.NoClick();
        Guard.CallAll(OnLongPress);
    }
}
