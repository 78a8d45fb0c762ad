namespace Wendlow;

/// Draws by weight what lies in a box, in a pack or on a wheel. It gives nothing away: whoever opens the box adds the loot to the economy.
public class LootTable<T> where T : LootItem
{
    public IReadOnlyList<T> LootItems { get; init; } = [];

    /// With as much cash as it is worth in the player's city.
    public IReadOnlyList<T> GetLootItems() => [.. LootItems.Select(Scaled)];

    /// Null when there is nothing to draw.
    public T? GetRandomLootItem() => GetLootItems().GetWeightedRandomItem();

    public IReadOnlyList<BundleLineItem> GetRandomDrop() => GetRandomLootItem() is { } drawn ? RewardSwitch(drawn) : [];

    /// What stands for something else is turned into it.
    protected virtual IReadOnlyList<BundleLineItem> RewardSwitch(T drawn) =>
        drawn.RewardItem.ItemType is CurrencyItemConfig or RechargableItemConfig ? [drawn.RewardItem] : [];

    static T Scaled(T item)
    {
        var (amount, type) = item.RewardItem;
        var manager = EconomyManager.Instance;
        return type != manager.MainCurrencyConfig
            ? item
            : item with { RewardItem = new((int)(amount * manager.Economy.GetItemFactoryScale(type)), type) };
    }
}
