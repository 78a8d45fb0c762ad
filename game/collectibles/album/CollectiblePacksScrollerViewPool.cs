namespace Wendlow;

/// The cities in the album. `rewards` has the pictures of what a full set pays.
public sealed class CollectiblePacksScrollerViewPool(ItemVisualsHandle? rewards)
    : ClickableScrollerViewPool<CollectiblePackScrollerCellView, ICollectiblePackItemConfig>(() => new(rewards));
