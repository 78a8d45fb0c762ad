namespace Tallymar;

/// Views of an advertisement.
public sealed class RewardedAdPlacementItem(int amount, string typeName, string placementName) : RechargingItem(amount, typeName)
{
    public string PlacementName => placementName;
}
