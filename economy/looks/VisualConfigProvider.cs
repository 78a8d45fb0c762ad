namespace Tallymar;

/// The looks of an item type that has none itself.
public sealed class VisualConfigProvider(string typeName, IReadOnlyList<IItemVisualConfig> visualConfigs) : IItemVisualConfigProvider
{
    public string TypeName => typeName;
    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs => visualConfigs;
}
