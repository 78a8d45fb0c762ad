/*
 * Hands out the function stored under an item's type name; an unknown name logs an error and gives
 * null, which callers must handle.
 */
namespace Vistrel;

/// Templates by the name of the item's type.
public sealed class SimplePrefabSource : PrefabSource
{
    public Dictionary<string, Func<Node>> Prefabs { get; init; } = [];

    public override Func<Node>? GetPrefab(ITypedObject item)
    {
        if (Prefabs.TryGetValue(item.TypeName, out var prefab))
            return prefab;
        Log.Error($"Prefab not found for type {item.TypeName}");
        return null;
    }
}
