namespace Wendlow;

/// The places within a team. Equals stand in the same order for all their mates, or two would win the same place.
public static class CrewOrder
{
    public static List<T> Of<T>(IEnumerable<T> members, Func<T, string?> id, Func<T, long> share) =>
        [.. members.OrderByDescending(share).ThenBy(id, StringComparer.Ordinal)];
}
