using Tallymar;

namespace Bench.Measurements;

/// A refresh in which all balances are due at once.
abstract class BalancesRefilled(int types) : Balances("refresh", 1, types)
{
    protected override void Call(Economy economy, int number) => economy.Refresh();
}

sealed class FewBalancesRefilled() : BalancesRefilled(50);

sealed class ManyBalancesRefilled() : BalancesRefilled(2000);
