namespace Wendlow;

/// How far the player has come in the cities' jobs.
public sealed class JobItemTransactor() : RenamingItemTransactor<CurrencyItem>("job_");
