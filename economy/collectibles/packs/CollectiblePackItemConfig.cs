/*
 * Describes a pack through settable properties and answers from them whether it is open, what it
 * pays and which cards drop. The two gates are independent: one overload reads the balance of the
 * unlock item, the other only compares a number with a threshold. Checks for missing cards and
 * draws go through `PackLoot`, which reads the tracked items of the pack.
 */
namespace Tallymar;

/// A pack that the game itself describes. All its members are collectibles.
public class CollectiblePackItemConfig : CollectionItemConfig, ICollectiblePackItemConfig
{
    public CollectibleItemVisualConfig? BackgroundVisuals { get; set; }
    public string? CollectableCategory { get; set; }

    /// Without one it is open from the start.
    public UpgradeItemConfig? UnlockRequirement { get; set; }

    /// <summary>
    /// At the default of 0, an amount of 0 is already enough.
    /// </summary>
    public int IntUnlockRequirement { get; set; }
    public IReadOnlyList<BundleItem> Rewards { get; set; } = [];

    public virtual string MigrationTypeName => "";

    public virtual bool Unlocked(Economy economy) => UnlockRequirement == null || economy.AmountOf(UnlockRequirement) > 0;

    public virtual bool Unlocked(int amount) => amount >= IntUnlockRequirement;

    public virtual void Unlock(Economy economy) => economy.AddItem(UnlockRequirement?.Create(1));

    public virtual List<IEconomyItem> GetRewards() => [.. Rewards.Select(reward => reward.Copy())];

    public virtual bool HasAvailableLoot(Economy economy, Rarity rarity, IReadOnlyCollection<string>? filter = null) =>
        this.IsMissingAny(economy, rarity, filter);

    /// <summary>
    /// Returns fewer than `count`, possibly none, when no candidate can be drawn; that is logged as
    /// a warning and not thrown.
    /// </summary>
    public virtual List<ICollectibleItemConfig> GetRandomRarityDrops(Rarity rarity, int count, IReadOnlyCollection<string>? filter = null) =>
        this.Candidates(rarity, filter).Draw(rarity, count, text => Log.Warning(text));
}
