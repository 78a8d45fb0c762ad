namespace Vistrel;

/// Knows the template for each kind of item. Lists share it.
public abstract class PrefabSource
{
    /// Makes a view for items of this kind; null when there is none.
    public abstract Func<Node>? GetPrefab(ITypedObject item);
}
