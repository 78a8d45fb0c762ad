namespace Tallymar;

/// What shows an item in one place.
public readonly record struct ItemViewPrefabInfo(string Context, Func<Node>? Prefab);
