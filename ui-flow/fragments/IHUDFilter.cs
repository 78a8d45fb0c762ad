namespace Vistrel;

/// A screen that says which bars and buttons stay over it. Others leave them as they are.
public interface IHUDFilter
{
    /// May be asked before the screen has a view.
    IEnumerable<BaseFragmentViewController> GetActiveFragments();
}
