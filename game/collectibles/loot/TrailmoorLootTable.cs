namespace Wendlow;

/// What lies in a surprise box: cash, dice or packs of cards.
public sealed class TrailmoorLootTable : LootTable<LootItem>
{
    public override IReadOnlyList<LootItem> GetLootItems() => ScaledLootItems();

    public override List<LootDrop> RewardSwitch()
    {
        var drop = base.RewardSwitch();
        if (CurrentLootItem?.RewardItem is { ItemType: CardPackItemConfig } packs)
            drop.Add(new(packs));
        return drop;
    }
}
