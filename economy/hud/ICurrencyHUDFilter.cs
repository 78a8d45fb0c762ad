namespace Tallymar;

/// A screen that says which balances stay over it. Over screens that say nothing there are none.
public interface ICurrencyHUDFilter : IBalancesFilter
{
    IEnumerable<IItemFactory> GetActiveCurrencies();
}
