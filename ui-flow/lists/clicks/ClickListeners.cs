namespace Vistrel;

/// Listeners of a button that leave it together, while its others stay.
public sealed class ClickListeners(Button button)
{
    readonly List<Action> _listeners = [];

    public void Add(Action listener)
    {
        _listeners.Add(listener);
        button.Clicked += listener;
    }

    public void Clear()
    {
        foreach (var listener in _listeners)
            button.Clicked -= listener;
        _listeners.Clear();
    }
}
