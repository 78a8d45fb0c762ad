namespace Tallymar;

/// When a balance will have grown how far, and how far it is on its way. Exact after a refresh.
public static class RechargableItemConfigExtensions
{
    extension(IRechargingItemConfig config)
    {
        public bool IsFull(ITimeRechargingEconomyItem item) => item.Amount >= config.MaxAmount;

        /// When the next step is done. For a full balance this lies in the past, as `TimeTarget` does for a target that is reached.
        public DateTime TimeNext(ITimeRechargingEconomyItem item) => At(item, config.IsFull(item) ? 0 : config.TimePerUnit.Ticks);

        public DateTime TimeFull(ITimeRechargingEconomyItem item) => config.TimeTarget(item, config.MaxAmount);

        public DateTime TimeTarget(ITimeRechargingEconomyItem item, int targetAmount)
        {
            var steps = item.Amount >= targetAmount ? 0 : Math.Ceiling((targetAmount - item.Amount) / (double)config.UnitsPerGain);
            return At(item, (long)steps * config.TimePerUnit.Ticks);
        }

        /// The part of the running step that is done, 0 to 1.
        public float ProgressForNextGive(ITimeRechargingEconomyItem item, DateTime now) =>
            Math.Clamp(1 - (float)(config.TimeNext(item) - now).Ticks / config.TimePerUnit.Ticks, 0, 1);

        public float Progress(ITimeRechargingEconomyItem item, DateTime now) =>
            Math.Clamp((item.Amount + config.ProgressForNextGive(item, now) * config.UnitsPerGain) / Math.Max(1, config.MaxAmount), 0, 1);
    }

    static DateTime At(ITimeRechargingEconomyItem item, long later) => new(item.Timestamp + later, DateTimeKind.Utc);
}
