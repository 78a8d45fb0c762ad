namespace Tallymar;

/// A screen over which all balances stay.
public interface IAllCurrenciesHUDFilter
{
    /// Whether a tap on them is taken, and leads to where there is more.
    bool LeadsToMore => false;
}
