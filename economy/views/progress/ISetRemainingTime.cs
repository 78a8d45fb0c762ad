namespace Tallymar;

/// Draws how long something still takes.
public interface ISetRemainingTime
{
    /// {0} is the time, {REFILL_AMOUNT} what it brings.
    string TotalFormat { set; }

    void SetRemainingTime(TimeSpan remainingTime, IRechargingItemConfig? itemConfig = null);
}
