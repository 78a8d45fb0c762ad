/*
 * Keeps balances of TieredCurrencyItem; all its behaviour comes from the base.
 */
namespace Tallymar;

public sealed class TieredCurrencyUserDataItemTransactor : UserDataItemTransactor<TieredCurrencyItem>;
