namespace Wendlow;

/// The cell of an offer that holds one thing.
public sealed class OfferItemView : ShopItemView;
