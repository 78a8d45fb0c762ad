namespace Wendlow;

/// A prize on a wheel. The sector of a special one stands out.
public sealed record SpinWheelLootItem(BundleLineItem RewardItem, float DropWeight = 25, bool SpecialReward = false) : LootItem(RewardItem, DropWeight);
