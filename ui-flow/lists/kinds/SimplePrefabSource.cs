namespace Vistrel;

/// Templates that several lists share. An item without one is a mistake.
public sealed class SimplePrefabSource : PrefabSource
{
    public PrefabConfig Prefabs { get; init; } = [];

    public override Func<Node>? GetPrefab(ITypedObject item)
    {
        var prefab = Prefabs.GetPrefab(item);
        if (prefab == null)
            Log.Error($"Prefab not found for type {item.TypeName}");
        return prefab;
    }
}
