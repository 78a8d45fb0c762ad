namespace Engine;

/// What a static class remembers during one run of the game; a restart begins with a new one.
public sealed class PerRun<T>(Func<T> make)
{
    readonly Func<Box<T>> _make = () => new(make());

    public T Value
    {
        get => GameLoop.Current.ValueOfRun(this, _make).Value;
        set => GameLoop.Current.ValueOfRun(this, _make).Value = value;
    }
}
