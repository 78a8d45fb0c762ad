namespace Wendlow;

/// A set of cards without its city: never locked, and without souvenirs.
public sealed class CollectibleDuplicatesCell(ItemVisualsHandle? rewards) : PackCellView(rewards);
