namespace Tallymar;

/// An item type that has a maximum. Its minimum is where a balance stops that runs out over time; spending goes below it.
public interface ICappedItemConfig : IItemFactory
{
    int MaxAmount { get; }
    int MinAmount { get; }
}
