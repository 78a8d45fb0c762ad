namespace Wendlow;

/// Draws by weight what lies in a box, in a pack or on a wheel. It gives nothing away: whoever opens the box adds the loot to the economy.
public class LootTable<T> where T : LootItem
{
    public IReadOnlyList<T> LootItems { get; init; } = [];
    public T? CurrentLootItem { get; protected set; }

    public virtual IReadOnlyList<T> GetLootItems() => LootItems;

    public virtual List<LootDrop> GetRandomDrop()
    {
        CurrentLootItem = GetLootItems().GetWeightedRandomItem();
        return RewardSwitch();
    }

    public virtual T? GetRandomLootItem() => GetLootItems().GetWeightedRandomItem();

    /// What the current entry gives. Each kind of table adds the kinds of items that it knows.
    public virtual List<LootDrop> RewardSwitch() =>
        CurrentLootItem?.RewardItem is { ItemType: CurrencyItemConfig or RechargableItemConfig } line ? [new(line)] : [];

    /// Copies of the entries, with as much cash as they are worth in the player's city.
    protected IReadOnlyList<T> ScaledLootItems() => [.. LootItems.Select(item => item with { RewardItem = Scaled(item.RewardItem) })];

    static BundleLineItem Scaled(BundleLineItem line)
    {
        var manager = EconomyManager.Instance;
        return line.ItemType is { } type && type.TypeName == manager.MainCurrencyConfig?.TypeName
            ? line with { Amount = (int)(line.Amount * manager.Economy.GetItemFactoryScale(type)) }
            : line;
    }
}

/// Something that has been drawn, with its type.
public readonly record struct LootDrop(IEconomyItem Item, IItemFactory ItemType)
{
    public LootDrop(BundleLineItem line) : this(line.EconomyItem(), line.ItemType)
    {
    }
}
