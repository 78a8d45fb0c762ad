namespace Tallymar;

/// Knows how items look.
public interface IEconomyVisuals
{
    /// Null for items without a look.
    IItemVisualConfig? GetVisualConfig(ITypedObject? item);
}
