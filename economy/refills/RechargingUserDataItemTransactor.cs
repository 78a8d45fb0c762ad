namespace Tallymar;

/// The balances of all plain types that grow back.
public sealed class RechargingUserDataItemTransactor : RechargingItemTransactor<RechargingItem>;
