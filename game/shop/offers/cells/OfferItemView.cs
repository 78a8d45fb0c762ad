namespace Wendlow;

/// A plain cell for an offer that holds one thing. The game's offers have richer ones, such as `ShopBundleOfferItemView`.
public sealed class OfferItemView : ShopItemView;
