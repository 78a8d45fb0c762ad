namespace Tallymar;

/// The balances of all tiered currencies.
public sealed class TieredCurrencyUserDataItemTransactor : UserDataItemTransactor<TieredCurrencyItem>;
