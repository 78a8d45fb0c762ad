/*
 * Adds to a recharging item the placement whose advertisement is to be watched.
 */
namespace Tallymar;

public sealed class RewardedAdPlacementItem(int amount, string typeName, string placementName) : RechargingItem(amount, typeName)
{
    public string PlacementName => placementName;
}
