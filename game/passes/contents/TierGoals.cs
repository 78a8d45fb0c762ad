namespace Wendlow;

/// Sums over the goals of the travel pass, which may change while a season runs.
static class TierGoals
{
    /// The last tier that is complete with so many points; -1 before the first.
    public static int LastComplete(List<int> goals, int amount)
    {
        var rest = Math.Max(0, amount);
        if (rest >= goals.Sum())
            return goals.Count - 1;
        if (amount < goals[0])
            return -1;
        for (var i = 0; i < goals.Count; i++)
            if ((rest -= goals[i]) <= 0)
                return rest == 0 ? i : i - 1;
        return -1;
    }

    /// As many points as keep her complete tiers, and her share of the next. A finished pass stays finished, also when tiers are added.
    public static int Remap(int amount, List<int> old, List<int> now)
    {
        if (now.Count == 0)
            return amount;
        var total = Math.Max(0, now.Sum());
        if (amount <= 0 || old.Count == 0)
            return Math.Clamp(amount, 0, total);
        var complete = LastComplete(old, amount) + 1;
        if (amount >= old.Sum() || complete >= now.Count)
            return total;
        if (old[complete] < 1)
            return Math.Min(amount, total);
        var share = Math.Clamp((amount - old.Take(complete).Sum()) / (float)old[complete], 0, 1);
        return Math.Clamp(now.Take(complete).Sum() + (int)MathF.Floor(share * now[complete]), 0, total);
    }

    /// None when the text holds no goal.
    public static List<int>? Read(string text)
    {
        List<int> goals = [.. text.Split(',').Select(piece => int.TryParse(piece, out var goal) ? goal : -1).Where(goal => goal >= 0)];
        return goals.Count > 0 ? goals : null;
    }
}
