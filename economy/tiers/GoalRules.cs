namespace Tallymar;

/// How an amount stands to goals, the lowest of which comes first.
public static class GoalRules
{
    extension(IReadOnlyList<int> goals)
    {
        public int Reached(float amount) => goals.Count(goal => goal <= amount);

        /// The first goal that is not reached; the last one when all are; −1 without goals.
        public int Current(float amount) => Math.Min(goals.Reached(amount), goals.Count - 1);

        public int Previous(float amount) => Math.Max(0, goals.Current(amount) - 1);

        public int Next(float amount) => Math.Min(goals.Current(amount) + 1, goals.Count - 1);

        /// 0 below the first: from there the way to it is measured.
        public int Goal(int index) => goals.ElementAtOrDefault(index);

        public bool AllReached(float amount) => goals is [.., var last] && amount >= last;

        public (float Progress, float Span) Progress(float amount)
        {
            var current = goals.Current(amount);
            var start = goals.Goal(current - 1);
            return (amount - start, goals.Goal(current) - start);
        }
    }
}
