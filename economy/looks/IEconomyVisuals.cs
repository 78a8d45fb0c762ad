namespace Tallymar;

/// Knows how items look.
public interface IEconomyVisuals
{
    IItemVisualConfig? GetVisualConfig(ITypedObject? item);
}
