namespace Engine;

/// A switch with two positions. Its look belongs to whoever derives from it.
public class Toggle : Button
{
    bool _on;

    /// The player has switched; code that sets `On` does not raise it.
    public event Action<bool>? Changed;

    /// Every change, for looks that follow it.
    public event Action<bool>? Updated;

    public bool On
    {
        get => _on;
        set
        {
            if (_on == value)
                return;
            _on = value;
            Redraw();
            Guard.CallAll(Updated, value);
        }
    }

    protected override void BeforeClick()
    {
        On = !On;
        Guard.CallAll(Changed, On);
    }
}
