namespace Tallymar;

/// An item type that has a maximum.
public interface ICappedItemConfig : IItemFactory
{
    int MaxAmount { get; }
    int MinAmount { get; }
}
