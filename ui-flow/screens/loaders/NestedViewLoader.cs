namespace Vistrel;

/// Makes the view inside another one, switched off until its fragment is activated. It lasts as long as the one round it.
public sealed class NestedViewLoader(Func<Node> container, Func<Node> make) : TemplateViewLoader(destroyAfterUse: false)
{
    protected override Node Obtain<T>()
    {
        var view = make();
        view.Active = false;
        return container().Add(view);
    }
}
