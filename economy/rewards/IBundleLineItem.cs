namespace Tallymar;

/// One line of a reward, a price or a bundle: so many of an item type.
public interface IBundleLineItem
{
    int Amount { get; }

    /// Null for a line that gives nothing.
    IItemFactory? ItemType { get; }
}
