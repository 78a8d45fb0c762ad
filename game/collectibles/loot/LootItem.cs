namespace Wendlow;

/// Something that may be drawn: the more it weighs, the more often. `with` makes a copy that keeps what a kind of entry adds.
public record LootItem(BundleLineItem RewardItem, float DropWeight = 25) : ListExtension.IRandomizationWeight
{
    public virtual float GetRandomizationWeight() => DropWeight;
}
