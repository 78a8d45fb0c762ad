namespace Tallymar;

/// Draws how long something still takes.
public interface ISetRemainingTime
{
    /// {0} is the time, {REFILL_AMOUNT} what one step brings, also where the time spans several.
    string TotalFormat { set; }

    void SetRemainingTime(TimeSpan remainingTime, IRechargingItemConfig? itemConfig = null);
}
