namespace Vistrel;

/// A screen that says which bars and buttons stay over it. Others leave them as they are.
public interface IHUDFilter
{
    /// Asked before the screen has a view.
    IEnumerable<BaseFragmentViewController> GetActiveFragments();
}
