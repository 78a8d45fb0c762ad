namespace Vistrel;

/// Stays in front until somebody closes it, and shows how far the game has got.
public sealed class SplashViewController : ManagedViewController<SplashView>
{
    Func<Task>? _runInInternalPush;

    public SplashViewController() => ViewLoader = ViewLoader.Template(() => new SplashView());

    public bool IsActive { get; private set; }

    /// Work for the next time the screen opens; it does not leave before this is done.
    public void Init(Func<Task>? runInInternalPush) => _runInInternalPush = runInInternalPush;

    public void UpdateLoading(float percentage)
    {
        if (View is { } view)
            view.UpdateLoading(Math.Min(percentage, 1));
    }

    public override void InitView(SplashView view) => view.UpdateLoading(0);

    public override async Task InternalPush(FlowStack stack, SplashView view, CancellationToken token)
    {
        IsActive = true;
        try
        {
            var run = _runInInternalPush;
            _runInInternalPush = null;
            if (run != null)
                await run();
            await Game.Until(() => false, token);
        }
        finally
        {
            IsActive = false;
        }
    }

    /// Seen once a run, so its view is not kept, whatever the loader says.
    protected override void TeardownView(SplashView view) => ViewLoader.Unload();
}
