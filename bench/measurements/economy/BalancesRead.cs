using Tallymar;

namespace Bench.Measurements;

/// Reads one balance after the other, as every counter and every score does.
abstract class BalancesRead(int types) : Balances("balances read", 1000, types)
{
    protected override void Call(Economy economy, int number) => economy.GetItem(Types[number % Types.Count]);
}

sealed class FewBalancesRead() : BalancesRead(50);

sealed class ManyBalancesRead() : BalancesRead(2000);
