namespace Wendlow;

/// One line of the start. `Loaded` is where the bar stands once it is done; 0 leaves the bar alone.
public sealed record StartStep(string Name, StartStepKind Kind, Func<Task> Run, float Loaded)
{
    public static StartStep Local(string name, Func<Task> run, float loaded = 0) => new(name, StartStepKind.Local, run, loaded);

    public static StartStep Local(string name, Action run, float loaded = 0) => Local(name, AsTask(run), loaded);

    public static StartStep Required(string name, Func<Task> run, float loaded = 0) => new(name, StartStepKind.Required, run, loaded);

    public static StartStep Once(string name, Func<Task> run, float loaded = 0) => new(name, StartStepKind.Once, run, loaded);

    public static StartStep Once(string name, Action run, float loaded = 0) => Once(name, AsTask(run), loaded);

    public static StartStep Optional(string name, Func<Task> run, float loaded = 0) => new(name, StartStepKind.Optional, run, loaded);

    public static StartStep Optional(string name, Action run, float loaded = 0) => Optional(name, AsTask(run), loaded);

    static Func<Task> AsTask(Action run) => () =>
    {
        run();
        return Task.CompletedTask;
    };
}

public enum StartStepKind
{
    /// Needs no service, so the gallery and tests without one run it too. A failure begins the game anew.
    Local,

    /// There is no game without it: the player is told what failed, and it is done again.
    Required,

    /// There is no game without it, and it cannot be done twice: a failure begins the game anew.
    Once,

    /// A failure is logged, and the start goes on.
    Optional,
}
