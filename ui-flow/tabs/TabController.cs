namespace Vistrel;

/// A page of a tabbed screen, with its look in the tab bar.
public abstract class TabController : BaseContainerFragmentViewController
{
    public Picture? Icon { get; set; }
    public string TitleTerm { get; set; } = "";
    public SKColor TabColor { get; set; }

    public string Title => Terms.Get(TitleTerm);

    /// For its badge while the player is elsewhere: how much waits here. Empty when nothing does.
    public virtual string Notification => "";

    /// Shows what is true now. Called with each pass of its screen while the page is the current one, so leave alone what still flies or counts.
    public virtual void Refresh() { }

    /// Lets go of what it shows. Called once the page is out of sight, also after the screen has opened on another one: there may be no view yet.
    public virtual Task Clear(CancellationToken token) => Task.CompletedTask;

    /// What goes to this page flies to its tab.
    public MoveTargetHandle MoveTarget { get; } = new();
}

/// Base of the pages; `Activate` and `Deactivate` tell them whether they are the current one.
public abstract class TabController<TView> : TabController where TView : Node, IDisplayableView
{
    public ViewLoader ViewLoader { get; set; } = new FindInSceneViewLoader();

    protected TView View { get; private set; } = null!;

    /// A view that is not made by a container loader has its place already.
    public override void SetContainer(Node container) => (ViewLoader as PrefabContainerViewLoader)?.Init(container);

    /// Fills the view. It is called again each time the host is shown, so replace what it holds and add nothing to it.
    public abstract void InitView(TView view);

    private protected override async Task LoadView(CancellationToken token) => InitView(View = await FetchView<TView>(new(ViewLoader), token));
}
