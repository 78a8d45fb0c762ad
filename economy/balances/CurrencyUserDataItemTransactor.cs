namespace Tallymar;

/// The balances of all plain currencies.
public sealed class CurrencyUserDataItemTransactor : UserDataItemTransactor<CurrencyItem>;
