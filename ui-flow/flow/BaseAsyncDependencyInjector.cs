namespace Vistrel;

/// Builds the game's services before its first root screen, and hears of what happens to screens and window while it runs.
public abstract class BaseAsyncDependencyInjector : IAsyncDependencyInjector, IFlowStackListener
{
    /// The first root screen opens when this has ended.
    public abstract Task ResolveDependenciesAsync(CancellationToken cancelToken);

    public virtual void OnPush(FlowStack stack, IBaseViewController screen) { }
    public virtual void OnClose(FlowStack stack, IBaseViewController screen) { }

    /// The last chance to save, before the program ends or the game begins anew. Both wait for this, though not for long.
    public virtual Task OnApplicationQuit() => Task.CompletedTask;

    public virtual void OnApplicationPaused(bool pause) { }
    public virtual void OnApplicationFocus(bool focus) { }

    /// The last screen has ended, or the start has failed.
    public virtual void CleanUpDependencies() { }
}
