/*
 * Hosts a single TabController in a bare view with a close button. InitView makes that view the
 * page's container, and InternalPush takes the page through Load, Activate, its actions,
 * Deactivate and Unload.
 */
namespace Wendlow;

/// Shows a page that no tabbed screen has, for developers.
public sealed class LonePageViewController : ManagedViewController<View>, IHUDFilter
{
    readonly TabController _page;

    public LonePageViewController(TabController page)
    {
        _page = page;
        ViewLoader = ViewLoader.Template(
            () => new View
            {
                Children = [new Table { Children = [new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L) }] }],
            },
            destroyAfterUse: true);
    }

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(View view) => _page.SetContainer(view);

    public override async Task InternalPush(FlowStack stack, View view, CancellationToken token)
    {
        // Looked up before the page loads, while the template's close button is the only
        // MarkButton; a page may bring its own, as CityTabView does with its arrows.
        var close = view.Find<MarkButton>()!;
        await _page.Load(stack, token);
        try
        {
            await _page.Activate(token);
            await RunActions(actions =>
            {
                actions.Add(ActionNames.Close, close.OnClickAsync, Close);
                _page.AddActions(stack, this, actions, token);
            });
        }
        finally
        {
            // Runs on closing, failure and cancellation alike. The default token lets the page
            // clean up even when the given one is already cancelled.
            await _page.Deactivate(default);
            await _page.Unload(default);
        }
    }
}
