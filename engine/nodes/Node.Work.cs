namespace Engine;

/// What runs as long as the node is shown.
partial class Node
{
    /// Work that ends with this node: its first step runs inside the call, its token ends when the node is no longer shown.
    public Routine Run(Func<CancellationToken, Task> work)
    {
        if (!Shown)
        {
            Log.Warning($"{this} is not shown, so nothing runs on it.");
            return Routine.Over;
        }
        var routine = new Routine(this);
        (_routines ??= []).Add(routine);
        routine.Begin(work);
        return routine;
    }

    /// Calls `tick` again and again while the node is shown, the first time after `seconds`.
    public Routine Every(float seconds, Action tick, Clock clock = Clock.Game) => Run(token =>
    {
        double Now() => clock == Clock.Game ? Game.Time : Game.RealTime;
        var next = Now() + seconds;
        // One wait that never ends: a game that stands still shall make no objects.
        return Game.Until(() =>
        {
            if (Now() < next)
                return false;
            // After a stall only the last calls are made up for.
            next = Math.Max(next + seconds, Now() - seconds);
            Guard.Call(tick);
            return false;
        }, token);
    });

    public void StopAll()
    {
        while (_routines is { Count: > 0 })
            _routines[^1].Stop();
    }

    internal void Forget(Routine routine) => _routines?.Remove(routine);
}
