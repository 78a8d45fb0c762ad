namespace Tallymar;

/// A set of collectibles that are found in packs, and what the full set is worth. A filter names the types that must not be drawn.
public interface ICollectiblePackItemConfig : ICollectionItemConfig
{
    /// The retired pack whose place it takes; empty for none.
    string MigrationTypeName { get; }

    /// Whether the player has the item that opens it.
    bool Unlocked(Economy economy);

    /// Whether so much is enough to open it.
    bool Unlocked(int amount);

    /// Gives the player the item that opens it. An `UpgradeItemConfig` cannot be given: that opens by her level alone.
    void Unlock(Economy economy);

    List<IEconomyItem> GetRewards();

    /// Whether the player is missing anything of this rarity.
    bool HasAvailableLoot(Economy economy, Rarity rarity, IReadOnlyCollection<string>? filter = null);

    /// Drawn by weight, whether she has them or not; one may come several times.
    List<ICollectibleItemConfig> GetRandomRarityDrops(Rarity rarity, int count, IReadOnlyCollection<string>? filter = null);
}
