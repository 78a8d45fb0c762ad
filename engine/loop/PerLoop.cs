namespace Engine;

/// What a static class remembers for good, also over a restart: the window, the sound card, stored preferences.
public sealed class PerLoop<T>(Func<T> make)
{
    readonly Func<Box<T>> _make = () => new(make());

    public T Value
    {
        get => GameLoop.Current.ValueOfLoop(this, _make).Value;
        set => GameLoop.Current.ValueOfLoop(this, _make).Value = value;
    }
}
