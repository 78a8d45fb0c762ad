using System.Collections;

namespace Vistrel;

/// The template for one type of items.
public sealed record SimplePrefabSourceItemConfig(string TypeName, Func<Node> Prefab);

/// Templates by the name of the item's type. Of two for the same name the later one holds.
public sealed class PrefabConfig : IEnumerable<SimplePrefabSourceItemConfig>
{
    readonly Dictionary<string, SimplePrefabSourceItemConfig> _prefabs = [];

    public Func<Node> this[string typeName] { set => Add(new(typeName, value)); }

    public void Add(SimplePrefabSourceItemConfig entry) => _prefabs[entry.TypeName] = entry;

    public Func<Node>? GetPrefab(ITypedObject item) => _prefabs.GetValueOrDefault(item.TypeName)?.Prefab;

    public IEnumerator<SimplePrefabSourceItemConfig> GetEnumerator() => _prefabs.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
