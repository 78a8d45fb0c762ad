namespace Tallymar;

/// One line of a reward, a price or a bundle: so many of an item type.
public readonly record struct BundleLineItem(IItemFactory ItemType, int Amount)
{
    public IEconomyItem EconomyItem() => ItemType.Create(Amount);
}
