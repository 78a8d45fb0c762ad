namespace Tallymar;

/// An item type whose cap follows the balance of another one.
public interface ICappedByLevelItemConfig : IItemFactory
{
    /// Its balance is the level.
    IItemFactory? ReferenceItem { get; }

    int MaxAmount(int level);
}
