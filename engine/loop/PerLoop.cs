namespace Engine;

/// What a static class remembers for good, also over a restart: the window, the sound card, stored preferences.
public sealed class PerLoop<T>(Func<T> make)
{
    public T Value => GameLoop.Current.ValueOfLoop(this, make);
}
