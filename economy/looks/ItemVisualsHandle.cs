namespace Tallymar;

/// One place where items are shown, with the look that each type has there. Lists take the templates of their rows from it.
public sealed class ItemVisualsHandle : PrefabSource, IEconomyVisuals
{
    readonly Dictionary<string, IItemVisualConfig> _itemVisualConfigs = [];

    /// Looks say by this name for which place they were made.
    public string Name { get; set; } = "";

    /// Only types that have a look of their own for this place are known here. Places that make views from looks need it: the usual look has other views.
    public bool SkipDefault { get; set; }

    public void AddVisualConfig(string itemTypeName, IItemVisualConfig? visualConfig)
    {
        if (visualConfig != null && (!SkipDefault || visualConfig.ContextName == Name))
            _itemVisualConfigs[itemTypeName] = visualConfig;
    }

    public IItemVisualConfig? GetVisualConfig(ITypedObject? item) => item == null ? null : _itemVisualConfigs.GetValueOrDefault(item.TypeName);

    public override Func<Node>? GetPrefab(ITypedObject item) => GetVisualConfig(item)?.ItemViewPrefab;
}
