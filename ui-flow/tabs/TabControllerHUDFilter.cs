namespace Vistrel;

/// A page that says which bars and buttons stay over it. Its screen passes that on while the page is the current one.
public abstract class TabControllerHUDFilter<TView> : TabController<TView>, IHUDFilter where TView : Node, IDisplayableView
{
    public IReadOnlyList<BaseFragmentViewController> ActiveFragmentViewControllers { get; set; } = [];

    public virtual IEnumerable<BaseFragmentViewController> GetActiveFragments() => ActiveFragmentViewControllers;
}
