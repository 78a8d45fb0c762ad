namespace Tallymar;

/// The arithmetic of refills, for all stores that have some. Times are ticks.
static class RechargeRules
{
    extension(IRechargingItemConfig config)
    {
        public bool RunsOut => config.UnitsPerGain < 0;

        /// The first balance of a type is full, or grows from now on.
        public void Begin(ITimeRechargingEconomyItem item, long now)
        {
            if (config.DefaultToMax)
                item.Amount = config.MaxAmount;
            else
                item.Timestamp = now;
        }

        /// Time counts from the moment in which a full balance is used, or an empty one that runs out gets something.
        public void LeaveRest(ITimeRechargingEconomyItem item, long now)
        {
            if (config.IsAtRest(item))
                item.Timestamp = now;
        }

        public long StepsDue(ITimeRechargingEconomyItem item, long now)
        {
            if (config.TimePerUnit <= TimeSpan.Zero || config.IsAtRest(item))
                return 0;
            // It began by a clock that was ahead: nobody waits until that time comes.
            item.Timestamp = Math.Min(item.Timestamp, now);
            return (now - item.Timestamp) / config.TimePerUnit.Ticks;
        }

        /// Gives what the steps were worth, also when less had room.
        public int Recharge(ITimeRechargingEconomyItem item, long steps, int least)
        {
            var before = item.Amount;
            // Longer absences than that bring no more.
            var gain = Math.Min(steps, int.MaxValue) * config.UnitsPerGain;
            item.Amount = (int)Math.Min(config.MaxAmount, Math.Max(least, before + gain));
            // A full balance whose maximum has risen never began to grow, so nothing was gained by waiting.
            if (item.Timestamp == 0)
                gain = item.Amount - before;
            item.Timestamp += steps * config.TimePerUnit.Ticks;
            return (int)Math.Clamp(gain, int.MinValue, int.MaxValue);
        }

        bool IsAtRest(ITimeRechargingEconomyItem item) => config.RunsOut ? item.Amount <= config.MinAmount : config.IsFull(item);
    }
}
