namespace Vistrel;

/// The bars and buttons over the screens. Shows those that the screen on top asks for; they join the actions of the host.
/// Those that listen to the stack hear of screens as long as they are shown.
public class HUDController : BaseFragmentViewController, IFlowStackListener
{
    IReadOnlyList<BaseFragmentViewController> _activeFragments = [];

    public IReadOnlyList<BaseFragmentViewController> FragmentViewControllers { get; set; } = [];

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        await base.Load(stack, token);
        await Task.WhenAll(FragmentViewControllers.Select(fragment => fragment.Load(stack, token)));
        stack.RemoveFlowListener(this);
        stack.AddFlowListener(this);
        if (stack.CurrentViewController is { } screen)
            OnPush(stack, screen);
    }

    public override async Task Unload(CancellationToken token)
    {
        Stack?.RemoveFlowListener(this);
        _activeFragments = [];
        await Task.WhenAll(FragmentViewControllers.Select(fragment => fragment.Unload(token)));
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

    /// Whoever stays in the list notices nothing.
    public void SetActiveFragments(IEnumerable<BaseFragmentViewController> fragments)
    {
        var before = _activeFragments;
        _activeFragments = [.. fragments];
        Tell(_activeFragments.Except(before), fragment => fragment.Activate(Token));
        Tell(before.Except(_activeFragments), fragment => fragment.Deactivate(Token));
    }

    public void OnPush(FlowStack stack, IBaseViewController screen)
    {
        Follow(screen);
        foreach (var fragment in _activeFragments.OfType<IFlowStackListener>())
            fragment.OnPush(stack, screen);
    }

    public void OnClose(FlowStack stack, IBaseViewController screen)
    {
        if (stack.CurrentViewController is not { } top)
            return;
        Follow(top);
        foreach (var fragment in _activeFragments.OfType<IFlowStackListener>())
            fragment.OnClose(stack, screen);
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
