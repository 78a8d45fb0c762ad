namespace Vistrel;

/// Makes the view inside a container that its host names before the first request.
public sealed class PrefabContainerViewLoader(Func<Node> make, bool destroyAfterUse = true) : TemplateViewLoader(destroyAfterUse)
{
    Node? _container;

    public void Init(Node container) => _container = container;

    protected override Node Obtain<T>()
    {
        if (_container == null)
            Log.Error("PrefabViewLoader: Container not initialized ");
        return (_container ?? Scene.Current).Add(make());
    }
}
