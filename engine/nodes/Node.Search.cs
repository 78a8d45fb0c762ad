namespace Engine;

partial class Node
{
    /// This node, or the first below it, that is a T.
    public T? Find<T>(bool hidden = true) where T : class
    {
        if (!hidden && !Active)
            return null;
        if (this is T found)
            return found;
        foreach (var child in _children)
            if (child.Find<T>(hidden) is { } below)
                return below;
        return null;
    }

    /// Those that are there when the search begins, whatever happens to them meanwhile.
    public IEnumerable<T> FindAll<T>(bool hidden = true) where T : class
    {
        var found = new List<T>();
        FindAll(found, hidden);
        foreach (var node in found)
            yield return node;
    }

    void FindAll<T>(List<T> found, bool hidden) where T : class
    {
        if (!hidden && !Active)
            return;
        if (this is T node)
            found.Add(node);
        foreach (var child in _children)
            child.FindAll(found, hidden);
    }

    /// Whether this is the other node or lies in it.
    public bool IsWithin(Node? other)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == other)
                return true;
        return false;
    }

    public T? FindAbove<T>() where T : class
    {
        for (var above = Parent; above != null; above = above.Parent)
            if (above is T found)
                return found;
        return null;
    }
}
