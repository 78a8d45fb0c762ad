namespace Tallymar;

/// A line of a reward, a price or a bundle that the game itself sets.
public record struct BundleLineItem(int Amount, IItemFactory ItemType) : IBundleLineItem
{
    public readonly IEconomyItem EconomyItem() => ItemType.Create(Amount);
}
