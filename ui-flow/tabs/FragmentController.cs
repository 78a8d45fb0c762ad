namespace Vistrel;

/// Base of the fragments with a view.
public abstract class FragmentController<TView> : BaseFragmentViewController where TView : Node, IDisplayableView
{
    protected TView View { get; private set; } = null!;

    /// Fills the view. It comes again each time the host is shown, so replace what it holds and add nothing to it.
    public abstract void InitView(TView view);

    private protected override async Task LoadView(CancellationToken token) => InitView(View = await GetView<TView>(token));
}
