namespace Wendlow;

/// How often something of this rarity is found among all others.
public sealed record CollectibleLootItem(Rarity Rarity, float DropWeight = 25) : ListExtension.IRandomizationWeight
{
    public float GetRandomizationWeight() => DropWeight;
}
