namespace Tallymar;

/// The arithmetic of refills, for all transactors whose balances grow back. Times are ticks.
static class RechargeRules
{
    /// A clock that steps back by no more than this is waited for, or the same minutes would be paid twice.
    const long SmallStepBack = TimeSpan.TicksPerHour;

    extension(ITimeRechargingEconomyItem item)
    {
        bool IsFarAhead(long now) => item.Timestamp - now > SmallStepBack;
    }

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
            if (config.IsAtRest(item) && (item.Timestamp < now || item.IsFarAhead(now)))
                item.Timestamp = now;
        }

        public bool NeedsRefresh(ITimeRechargingEconomyItem item, long now) => config.StepsDue(item, now) > 0 || config.IsStuck(item, now);

        /// Returns the steps that are due. A step that began by a clock far ahead begins anew: nobody waits until that time comes.
        public long CatchUp(ITimeRechargingEconomyItem item, long now)
        {
            if (config.IsStuck(item, now))
                item.Timestamp = now;
            return config.StepsDue(item, now);
        }

        /// Returns what the steps were worth, also when less had room.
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

        long StepsDue(ITimeRechargingEconomyItem item, long now) =>
            config.TimePerUnit <= TimeSpan.Zero || config.IsAtRest(item) ? 0 : (now - item.Timestamp) / config.TimePerUnit.Ticks;

        bool IsStuck(ITimeRechargingEconomyItem item, long now) => !config.IsAtRest(item) && item.IsFarAhead(now);

        bool IsAtRest(ITimeRechargingEconomyItem item) => config.RunsOut ? item.Amount <= config.MinAmount : config.IsFull(item);
    }
}
