namespace Tallymar;

/// A screen over which balances stay.
public interface IBalancesFilter
{
    /// Whether a tap on them is taken, and leads to where there is more.
    bool LeadsToMore => false;
}
