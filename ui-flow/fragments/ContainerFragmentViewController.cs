namespace Vistrel;

/// Base of the fragments whose view is made inside their host's, such as the sections of the shop.
public abstract class ContainerFragmentViewController<TView> : BaseContainerFragmentViewController where TView : Node, IDisplayableView
{
    public PrefabContainerViewLoader ViewLoader { get; set; } = null!;

    protected TView View { get; private set; } = null!;

    public override void SetContainer(Node container) => ViewLoader.Init(container);

    /// Fills the view. It is called again each time the host is shown, so replace what it holds and add nothing to it.
    public abstract void InitView(TView view);

    private protected override async Task LoadView(CancellationToken token) => InitView(View = await FetchView<TView>(new(ViewLoader), token));
}
