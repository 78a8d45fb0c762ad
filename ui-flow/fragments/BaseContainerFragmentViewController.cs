namespace Vistrel;

/// A fragment whose view is made inside its host's.
public abstract class BaseContainerFragmentViewController : BaseFragmentViewController
{
    /// Comes before `Load`.
    public abstract void SetContainer(Node container);
}
