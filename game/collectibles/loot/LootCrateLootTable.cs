namespace Wendlow;

/// What lies in a crate: one souvenir of a city that the player knows.
public sealed class LootCrateLootTable : LootTable<LootCrateLootItem>
{
    /// Where `RewardSwitch` fills one crate several times: what lies in it already. A new draw begins with none.
    readonly List<string> _filter = [];

    public Rarity LootTableRarity { get; init; }

    /// In per cent: how often it has to be a souvenir that the player is missing.
    public float NoDuplicateChance { get; init; }

    /// Always one that she is missing, while there is any.
    public bool NoDuplicates { get; init; }

    public required CollectibleCrateLootDropItemConfig CollectibleCrateLootDropItemConfig { get; init; }

    public override List<LootDrop> GetRandomDrop() => GetRandomDrop(LootTableRarity);

    public List<LootDrop> GetRandomDrop(Rarity rarity)
    {
        CurrentLootItem = GetRandomLootItem();
        return RewardSwitch(rarity);
    }

    public override LootCrateLootItem? GetRandomLootItem()
    {
        _filter.Clear();
        return base.GetRandomLootItem();
    }

    public List<LootDrop> RewardSwitch(Rarity rarity)
    {
        var drop = RewardSwitch();
        if (CurrentLootItem?.RewardItem.ItemType is Wendlow.CollectibleCrateLootDropItemConfig && GetRandomSouvenir(rarity, _filter) is { } souvenir)
        {
            drop.Add(new(souvenir.Create(1), souvenir));
            _filter.Add(souvenir.TypeName);
        }
        return drop;
    }

    /// If the souvenir must be new, one of another rarity comes before one that she has. Null only when her cities have no souvenirs at all.
    public SouvenirItemConfig? GetRandomSouvenir(Rarity rarity, IReadOnlyCollection<string>? filter)
    {
        var requireNew = NoDuplicates || Game.Chance.Int(100) < NoDuplicateChance;
        return Pools().FirstOrDefault(pool => pool.Count > 0).GetRandomItem();

        IEnumerable<List<SouvenirItemConfig>> Pools()
        {
            Rarity[] rarities = [rarity, .. Enum.GetValues<Rarity>().Where(other => other != rarity)];
            foreach (var wanted in requireNew ? rarities : [rarity])
            {
                yield return BuildSouvenirPool(wanted, filter, requireNew);
                yield return BuildSouvenirPool(wanted, null, requireNew);
            }
            foreach (var any in rarities)
                yield return BuildSouvenirPool(any, null, requireNew: false);
        }
    }

    public List<SouvenirItemConfig> BuildSouvenirPool(Rarity rarity, IReadOnlyCollection<string>? filter, bool requireNew)
    {
        var pool = CollectibleCrateLootDropItemConfig.GetAllUnlockedSouvenirs(rarity);
        pool.RemoveAll(souvenir => filter?.Contains(souvenir.TypeName) == true);
        if (requireNew && EconomyManager.Current is { } economy)
            pool.RemoveAll(souvenir => economy.AmountOf(souvenir) >= souvenir.MaxAmount);
        return pool;
    }
}
