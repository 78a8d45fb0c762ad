namespace Tallymar;

public readonly record struct ItemViewPrefabInfo(string Context, Func<Node>? Prefab);
