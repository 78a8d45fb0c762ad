namespace Engine;

/// What a static class remembers during one run of the game; a restart begins with a new one.
public sealed class PerRun<T>(Func<T> make)
{
    public T Value => GameLoop.Current.ValueOfRun(this, make);
}
