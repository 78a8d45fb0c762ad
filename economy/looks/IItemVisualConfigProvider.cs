namespace Tallymar;

/// Something that has looks.
public interface IItemVisualConfigProvider : ITypedObject
{
    /// The usual one comes first.
    IReadOnlyList<IItemVisualConfig> ItemVisualConfigs { get; }
}
