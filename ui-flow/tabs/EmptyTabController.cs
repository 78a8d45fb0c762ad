namespace Vistrel;

/// Keeps a place among the pages free.
public sealed class EmptyTabController : TabController<EmptyTabView>
{
    public EmptyTabController() => ViewLoader = new PrefabContainerViewLoader(() => new EmptyTabView());

    public override void InitView(EmptyTabView view) { }
}
