namespace Wendlow;

/// The cities in the album, one below the other.
public sealed class CollectiblePacksScrollerViewPool() : ClickableScrollerViewPool<CollectiblePackScrollerCellView, CityConfig>(() => new());
