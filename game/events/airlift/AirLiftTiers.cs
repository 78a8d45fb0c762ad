namespace Wendlow;

/// The heights of the flight, and what waits at them.
public static class AirLiftTiers
{
    /// The lowest first. One whose item the game does not know is left out.
    public static List<StarDestinationRewardItem> Read() =>
        [.. (FirebaseManager.GetList<StarDestinationRewardItem?>("air_lift_rewards") ?? []).OfType<StarDestinationRewardItem>().Where(IsKnown)];

    /// One item of each type, where the first of it stood.
    public static List<IEconomyItem> Merge(IEnumerable<IEconomyItem?> items) =>
        [.. items.OfType<IEconomyItem>().GroupBy(item => item.TypeName).Select(same => same.Key.GetEconomyItem(same.Sum(item => item.Amount))!)];

    public static string Metres(int altitude) => Terms.Format("AirLift/Metres", altitude.GetPrettyNumber());

    static bool IsKnown(StarDestinationRewardItem tier)
    {
        var known = tier.GetEconomyItem() != null;
        if (!known)
            Log.Warning($"The air lift offers {tier.ItemTypeName}, which is no item.");
        return known;
    }
}
