namespace Tallymar;

/// An item type of which nobody can have more than so many.
public interface ICappedItemConfig : IItemFactory
{
    int MaxAmount { get; }
    int MinAmount { get; }
}
