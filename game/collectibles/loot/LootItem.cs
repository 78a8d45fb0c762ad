namespace Wendlow;

/// Something that may be drawn: the more it weighs, the more often.
public record LootItem(BundleLineItem RewardItem, float DropWeight = 25) : ListExtension.IRandomizationWeight
{
    public float GetRandomizationWeight() => DropWeight;
}
