namespace Tallymar;

public interface IItemVisualConfigProvider : ITypedObject
{
    /// The usual one comes first.
    IReadOnlyList<IItemVisualConfig> ItemVisualConfigs { get; }

    /// The usual look where the place has none of its own; null when there is none at all.
    IItemVisualConfig? GetItemVisualConfig(string? contextName);
}
