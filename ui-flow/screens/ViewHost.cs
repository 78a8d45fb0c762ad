namespace Vistrel;

/// Bears the views of some screens for as long as they are open, and stands among the screens for them.
public abstract class ViewHost : Node2D
{
    /// False: the view stays where it is.
    protected internal abstract bool Take(Node view);

    protected internal abstract void GiveBack(Node view);
}
