/*
 * Gives `RechargableItemConfig` a concrete transactor class to name, for `RechargingItem`
 * balances.
 */
namespace Tallymar;

public sealed class RechargingUserDataItemTransactor : RechargingItemTransactor<RechargingItem>;
