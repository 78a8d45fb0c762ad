namespace Wendlow;

/// The heights of the flight, and what waits at them.
public static class AirLiftTiers
{
    /// In the order of the setting, which begins with the lowest. One whose item the game does not know is left out.
    public static List<StarDestinationRewardItem> Read() =>
        [.. (FirebaseManager.GetList<StarDestinationRewardItem?>("air_lift_rewards") ?? []).OfType<StarDestinationRewardItem>().Where(IsKnown)];

    public static string Metres(int altitude) => Terms.Format("AirLift/Metres", altitude.GetPrettyNumber());

    static bool IsKnown(StarDestinationRewardItem tier)
    {
        var known = tier.GetEconomyItem() != null;
        if (!known)
            Log.Warning($"The air lift offers {tier.ItemTypeName}, which is no item.");
        return known;
    }
}
