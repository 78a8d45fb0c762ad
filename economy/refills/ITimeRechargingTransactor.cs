namespace Tallymar;

/// A transactor whose balances grow back over time.
public interface ITimeRechargingTransactor : IItemTransactor
{
    void Init(Func<DateTime> getTime, IEnumerable<IRechargingItemConfig> rechargingItemConfigs);

    /// Whether any balance is due, or counts from a time far ahead. Changes nothing.
    bool WillRecharge();

    /// Refills what is due. Returns the balances with the amounts that they should have got, also where less had room.
    IReadOnlyList<(IEconomyItem Item, int Change)> Refresh();
}
