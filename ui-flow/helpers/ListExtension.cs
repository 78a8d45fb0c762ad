namespace Vistrel;

public static class ListExtension
{
    public interface IRandomizationWeight
    {
        float GetRandomizationWeight();
    }

    public static T? GetRandomItem<T>(this IReadOnlyList<T>? list) => list is { Count: > 0 } ? Game.Chance.Pick(list) : default;

    /// Different places of the list in random order; null when there is nothing to pick.
    public static List<T>? GetRandomItems<T>(this IReadOnlyList<T>? list, int amount)
    {
        if (list is not { Count: > 0 } || amount <= 0)
            return null;
        var shuffled = list.ToList();
        shuffled.Shuffle();
        return shuffled[..Math.Min(amount, shuffled.Count)];
    }

    /// Weights count in hundredths: what weighs less than one is never drawn, and a list of such things alone gives nothing.
    public static T? GetWeightedRandomItem<T>(this IReadOnlyList<T>? list) where T : IRandomizationWeight
    {
        var tickets = (list ?? []).Select(Tickets).ToArray();
        var drawn = Game.Chance.Int(tickets.Sum());
        for (var i = 0; i < tickets.Length; i++)
        {
            drawn -= tickets[i];
            if (drawn < 0)
                return list![i];
        }
        if (tickets.Length > 0)
            Log.Warning($"None of {tickets.Length} things to draw from has a weight: {typeof(T).Name}.");
        return default;
    }

    public static void Shuffle<T>(this IList<T> list) => Game.Chance.Shuffle(list);

    static int Tickets<T>(T item) where T : IRandomizationWeight
    {
        var tickets = item.GetRandomizationWeight() * 100;
        return float.IsFinite(tickets) ? Math.Max(0, (int)tickets) : 0;
    }
}
