namespace Vistrel;

/// Base of the fragments whose view has a place of its own, such as the bars over the screens.
public abstract class FragmentController<TView> : BaseFragmentViewController where TView : Node, IDisplayableView
{
    TypedViewLoader<TView> _viewLoader = new(new FindInSceneViewLoader());

    /// Unless set, the view is looked for in the open scenes.
    public ViewLoader ViewLoader { get => _viewLoader.ViewLoader; set => _viewLoader = new(value); }

    /// Hides nothing by itself: it is for hosts that show some of their fragments only when asked, and none reads it so far.
    public bool HideByDefault { get; set; }

    protected TView View { get; private set; } = null!;

    /// Fills the view. It is called again each time the host is shown, so replace what it holds and add nothing to it.
    public abstract void InitView(TView view);

    private protected override async Task LoadView(CancellationToken token) => InitView(View = await FetchView(_viewLoader, token));
}
