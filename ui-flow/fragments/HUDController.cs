namespace Vistrel;

/// The bars and buttons over the screens. Shows those that the screen on top asks for; they join the actions of the host.
/// Those that listen to the stack hear of screens as long as they are shown.
public class HUDController : BaseFragmentViewController, IFlowStackListener
{
    IReadOnlyList<BaseFragmentViewController> _activeFragments = [];
    bool _loaded;

    public IReadOnlyList<BaseFragmentViewController> FragmentViewControllers { get; set; } = [];

    /// Where the stack is found. Without one it is the stack on which the host is loaded.
    public FlowStackHandle? FlowStackHandle { get; set; }

    /// Begins to listen to the stack, with nothing shown.
    public void Init()
    {
        _activeFragments = [];
        _loaded = false;
        if (FlowStackHandle?.FlowStack is { } stack)
            ListenTo(stack);
    }

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        await base.Load(stack, token);
        await Task.WhenAll(FragmentViewControllers.Select(fragment => fragment.Load(stack, token)));
        _loaded = true;
        var watched = FlowStackHandle?.FlowStack ?? stack;
        ListenTo(watched);
        if (watched.CurrentViewController is { } screen)
            OnPush(watched, screen);
    }

    public override async Task Unload(CancellationToken token)
    {
        // The next load brings new views, which have to be switched on again.
        _activeFragments = [];
        await Task.WhenAll(FragmentViewControllers.Select(fragment => fragment.Unload(token)));
        _loaded = false;
    }

    public override Task Activate(CancellationToken token)
    {
        Tell(_activeFragments, fragment => fragment.Activate(token));
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token)
    {
        Tell(_activeFragments, fragment => fragment.Deactivate(token));
        return Task.CompletedTask;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        foreach (var fragment in _activeFragments)
            fragment.AddActions(stack, containingController, actions, token);
    }

    /// Whoever stays in the list notices nothing. Fragments of other hosts are switched on here, but never off.
    public void SetActiveFragments(IEnumerable<BaseFragmentViewController>? fragments)
    {
        var before = _activeFragments;
        _activeFragments = [.. fragments ?? []];
        Tell(_activeFragments.Except(before), fragment => fragment.Activate(default));
        Tell(before.Except(_activeFragments).Intersect(FragmentViewControllers), fragment => fragment.Deactivate(default));
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        if (!_loaded)
            return;
        Follow(screen);
        foreach (var fragment in _activeFragments.OfType<IPushCloseListeningHUDFragmentController>())
            fragment.OnPush(stack, screen);
    }

    public void OnClose(FlowStack stack, IBaseViewController screen)
    {
        if (!_loaded || stack.CurrentViewController is not { } top)
            return;
        var before = _activeFragments;
        Follow(top);
        // Whoever goes with the screen hears of it too, or it would come back with what that screen wanted.
        foreach (var fragment in before.Union(_activeFragments).OfType<IPushCloseListeningHUDFragmentController>())
            fragment.OnClose(stack, screen);
    }

    void ListenTo(FlowStack stack)
    {
        stack.RemoveFlowListener(this);
        stack.AddFlowListener(this);
    }

    void Follow(IBaseViewController screen)
    {
        if (screen is IHUDFilter filter)
            SetActiveFragments(filter.GetActiveFragments());
    }

    static void Tell(IEnumerable<BaseFragmentViewController> fragments, Func<BaseFragmentViewController, Task> what)
    {
        foreach (var fragment in fragments.ToArray())
            Guard.Call(() => what(fragment).Forget());
    }
}
