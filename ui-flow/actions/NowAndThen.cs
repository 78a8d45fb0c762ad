namespace Vistrel;

/// For what changes while a page is open, such as the end of a season, and tells nobody.
public static class NowAndThen
{
    const float Pause = 0.5f;

    public static FlowAction Look(Func<bool> hasChanged, Action then) => new(WaitFor(hasChanged), then);

    public static FlowAction Look(Func<bool> hasChanged, Func<Task> then) => new(WaitFor(hasChanged), then);

    static Func<CancellationToken, Task> WaitFor(Func<bool> hasChanged) => async token =>
    {
        do
            await Game.Seconds(Pause, token);
        while (!hasChanged());
    };
}
