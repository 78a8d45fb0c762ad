namespace Vistrel;

/// A fragment whose view is made inside its host's.
public abstract class BaseContainerFragmentViewController : BaseFragmentViewController
{
    /// Hosts find its place by it, and mix it into seeds. Unless set, that of its class.
    public string Name { get => field ?? GetType().Name; set; }

    /// Called before `Load`.
    public abstract void SetContainer(Node container);
}
