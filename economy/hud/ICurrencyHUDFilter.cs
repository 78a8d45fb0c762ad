namespace Tallymar;

/// A screen that says which balances stay over it. Over screens that say nothing there are none.
public interface ICurrencyHUDFilter
{
    IEnumerable<IItemFactory> GetActiveCurrencies();

    /// Whether a tap on them is taken, and leads to where there is more.
    bool LeadsToMore => false;
}
