namespace Vistrel;

/// A part of a screen with a view and actions of its own: a tab page, a bar over the screens, a section of the shop.
/// Its host loads it, switches it on and off as often as it likes, and asks for its actions in each pass.
public abstract class BaseFragmentViewController : BaseViewController
{
    Action? _giveViewBack;

    public bool IsClosing => Token.IsCancellationRequested;

    protected FlowStack Stack { get; private set; } = null!;
    protected CancellationToken Token { get; private set; }

    public virtual Task Load(FlowStack stack, CancellationToken token)
    {
        Stack = stack;
        Token = token;
        return LoadView(token);
    }

    public virtual Task Unload(CancellationToken token)
    {
        _giveViewBack?.Invoke();
        return Task.CompletedTask;
    }

    public virtual Task Activate(CancellationToken token) => Task.CompletedTask;

    /// A tab page hears this before it is loaded too, so there may be no view.
    public virtual Task Deactivate(CancellationToken token) => Task.CompletedTask;

    /// Adds what the player can do here. Through `containingController` the fragment closes its host.
    public virtual void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) { }

    private protected virtual Task LoadView(CancellationToken token) => Task.CompletedTask;

    private protected async Task<TView> FetchView<TView>(TypedViewLoader<TView> loader, CancellationToken token) where TView : Node
    {
        _giveViewBack = loader.UnloadAfterUse ? loader.Unload : null;
        var view = loader.PreferAsyncLoad ? await loader.GetViewAsync(token) : loader.GetView();
        return view ?? throw new InvalidOperationException($"{GetType().Name} has no view.");
    }
}
