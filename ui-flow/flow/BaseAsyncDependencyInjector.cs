namespace Vistrel;

/// Builds the game's services before its first screen, and hears of what happens to screens and window while it runs.
public abstract class BaseAsyncDependencyInjector : IAsyncDependencyInjector, IFlowStackListener
{
    /// The first screen opens when this has ended.
    public abstract Task ResolveDependenciesAsync(CancellationToken cancelToken);

    public virtual void OnPush(FlowStack stack, IBaseViewController screen) { }
    public virtual void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// The window has been closed. The game goes on until this is done, though not for long.
    public virtual Task OnApplicationQuit() => Task.CompletedTask;

    public virtual void OnApplicationPaused(bool pause) { }
    public virtual void OnApplicationFocus(bool focus) { }

    /// The last screen has ended, or the start has failed.
    public virtual void CleanUpDependencies() { }
}
