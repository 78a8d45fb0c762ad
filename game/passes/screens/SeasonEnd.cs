namespace Wendlow;

/// Lets a screen notice that its season has ended while it was open.
public static class SeasonEnd
{
    const float LookEvery = 0.5f;

    public static FlowAction Action(Func<bool> isOver, Action then) => new(async token =>
    {
        do
            await Game.Seconds(LookEvery, token);
        while (!isOver());
    }, then);
}
