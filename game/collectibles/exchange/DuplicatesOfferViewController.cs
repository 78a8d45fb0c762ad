namespace Wendlow;

/// Trades cards that the player has twice for new packs.
public sealed class DuplicatesOfferViewController : WalletShopViewController;
