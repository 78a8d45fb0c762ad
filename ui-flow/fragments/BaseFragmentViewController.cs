namespace Vistrel;

/// A part of a screen with a view and actions of its own: a tab page, a bar over the screens, a section of the shop.
/// Its host loads it, switches it on and off as often as it likes, and asks for its actions in each pass.
public abstract class BaseFragmentViewController : BaseViewController
{
    public bool IsClosing => Token.IsCancellationRequested;

    protected FlowStack Stack { get; private set; } = null!;
    protected CancellationToken Token { get; private set; }

    /// Before there is a view for the first time, there is nothing to switch off.
    internal bool WasLoaded { get; private set; }

    public virtual async Task Load(FlowStack stack, CancellationToken token)
    {
        Stack = stack;
        Token = token;
        await LoadView(token);
        WasLoaded = true;
    }

    public virtual Task Unload(CancellationToken token)
    {
        if (OwnLoader is { UnloadAfterUse: true } loader)
            loader.Unload();
        return Task.CompletedTask;
    }

    public virtual Task Activate(CancellationToken token) => Task.CompletedTask;

    public virtual Task Deactivate(CancellationToken token) => Task.CompletedTask;

    /// Adds what the player can do here. Through `containingController` the fragment closes its host.
    public virtual void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) { }

    private protected virtual ViewLoader? OwnLoader => null;

    private protected virtual Task LoadView(CancellationToken token) => Task.CompletedTask;

    private protected async Task<TView> FetchView<TView>(CancellationToken token) where TView : class =>
        await (OwnLoader?.Fetch<TView>(token) ?? Task.FromResult<TView?>(null)) ?? throw new InvalidOperationException($"{GetType().Name} has no view.");
}
