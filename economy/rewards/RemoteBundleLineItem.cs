namespace Tallymar;

/// A line of a reward, a price or a bundle that came from the service. It has no item type when the game does not know its name.
public sealed record RemoteBundleLineItem(int Amount, IItemFactory? ItemType) : IBundleLineItem;
