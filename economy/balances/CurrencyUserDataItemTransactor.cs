/*
 * Closes the saved-balance transactor over CurrencyItem and adds nothing of its own.
 */
namespace Tallymar;

public sealed class CurrencyUserDataItemTransactor : UserDataItemTransactor<CurrencyItem>;
