namespace Tallymar;

/// A screen over which all balances stay.
public interface IAllCurrenciesHUDFilter : IBalancesFilter;
