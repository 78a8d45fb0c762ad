namespace Wendlow;

/// The prizes of a wheel.
public sealed class SpinWheelLootTable : LootTable<SpinWheelLootItem>
{
    public override IReadOnlyList<SpinWheelLootItem> GetLootItems() => ScaledLootItems();
}
