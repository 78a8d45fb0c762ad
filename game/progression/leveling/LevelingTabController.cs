namespace Wendlow;

/// The player's experience as a page of a tabbed screen, for developers. Whoever opens it gives it the economy first.
public sealed class LevelingTabController : TabController<LevelingTabView>
{
    Economy _economy = null!;

    public void Init(Economy economy) => _economy = economy;

    public override void InitView(LevelingTabView view) => view.Init(_economy);

    public override Task Activate(CancellationToken token) => View.Show(token);

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
    }
}
