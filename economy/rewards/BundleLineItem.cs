namespace Tallymar;

/// A line that the game itself sets.
public record struct BundleLineItem(int Amount, IItemFactory ItemType) : IBundleLineItem
{
    public readonly IEconomyItem EconomyItem() => ItemType.Create(Amount);
}
