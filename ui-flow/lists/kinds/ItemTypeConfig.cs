namespace Vistrel;

/// One template of a list with several kinds of views, and its views that wait for their next use.
public sealed class ItemTypeConfig<TItemView>(string typeName, Func<Node> prefab) where TItemView : Node
{
    readonly Stack<TItemView> _instances = [];

    public string TypeName => typeName;
    public Func<Node> Prefab => prefab;
    public IReadOnlyCollection<TItemView> Instances => _instances;

    /// The view that was given back last; null when none waits.
    public TItemView? GetInstance()
    {
        while (_instances.TryPop(out var view))
            if (view.Alive)
            {
                view.Active = true;
                return view;
            }
        return null;
    }

    public TItemView? GetNewInstance(Node container)
    {
        var made = prefab();
        if (made is TItemView view)
            return container.Add(view);
        Log.Error($"The template for {typeName} makes a {made.GetType().Name}, which is no {typeof(TItemView).Name}.");
        made.Destroy();
        return null;
    }

    public void GiveBackInstance(TItemView itemView, bool hard = false)
    {
        if (hard)
        {
            itemView.Destroy();
            return;
        }
        _instances.Push(itemView);
        itemView.Active = false;
    }

    /// Hides the views that wait, whoever has shown them meanwhile.
    public void DeactivateItems()
    {
        foreach (var view in _instances)
            view.Active = false;
    }
}
