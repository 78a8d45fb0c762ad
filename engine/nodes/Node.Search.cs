namespace Engine;

/// Finds others in the tree by what they are.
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

    public IEnumerable<T> FindAll<T>(bool hidden = true) where T : class
    {
        if (!hidden && !Active)
            yield break;
        if (this is T found)
            yield return found;
        foreach (var child in _children.ToArray())
            foreach (var below in child.FindAll<T>(hidden))
                yield return below;
    }

    /// The nearest node above this one that is a T.
    public T? FindAbove<T>() where T : class
    {
        for (var above = Parent; above != null; above = above.Parent)
            if (above is T found)
                return found;
        return null;
    }
}
