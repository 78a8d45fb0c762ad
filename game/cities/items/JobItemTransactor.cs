namespace Wendlow;

/// How far the player has come in the cities' jobs.
public sealed class JobItemTransactor : CappedItemTransactor<CurrencyItem>;
