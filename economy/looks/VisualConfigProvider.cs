namespace Tallymar;

/// The looks of an item type that has none itself. Many types may share them, so it hands out copies.
public sealed class VisualConfigProvider(string typeName, IReadOnlyList<IItemVisualConfig> visualConfigs) : IItemVisualConfigProvider
{
    public string TypeName => typeName;
    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs => visualConfigs;

    public IItemVisualConfig? GetItemVisualConfig(string? contextName)
    {
        var look = visualConfigs.ForContext(contextName);
        return look is ItemVisualConfig shared ? shared with { } : look;
    }
}
