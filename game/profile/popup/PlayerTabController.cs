namespace Wendlow;

/// The player's own numbers as a page of a tabbed screen. Its host calls `Init` before it loads the page. Only the developer menu opens it.
public sealed class PlayerTabController : TabController<PlayerTabView>
{
    Economy? _economy;

    public void Init(Economy economy) => _economy = economy;

    public override void InitView(PlayerTabView view) => view.Init(_economy!);

    public override Task Activate(CancellationToken token) => View.Show(token);

    public override Task Deactivate(CancellationToken token) => View.IsAlive() ? View.Hide(token) : Task.CompletedTask;
}
