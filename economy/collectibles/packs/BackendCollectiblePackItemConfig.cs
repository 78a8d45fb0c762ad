namespace Tallymar;

/// A set of cards as the service describes it, and what the full set is worth. Without an `unlockRequirement` no item is needed to open it.
public sealed class BackendCollectiblePackItemConfig(
    string migrationName, long id, long contentId, string name, string? imageURL, SKColor color,
    IReadOnlyList<RemoteBundleLineItem> rewards, IReadOnlyList<ICollectibleItemConfig> includedItems,
    IReadOnlyList<ItemVisualConfig> templateVisuals, BackgroundImageCache? backgroundImageCache, IItemFactory? unlockRequirement, int intUnlockRequirement)
    : ICollectiblePackItemConfig, IItemVisualConfigProvider
{
    public string TypeName { get; } = $"pack_{id}";
    public string MigrationTypeName => migrationName;

    /// What it belongs to, such as its city.
    public long ContentId => contentId;

    public IReadOnlyList<ICollectibleItemConfig> IncludedItems => includedItems;
    public IReadOnlyList<IItemFactory> ItemsToTrack => includedItems;

    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs { get; } =
        CollectibleItemVisualConfig.ForEach(templateVisuals, name, name, "", imageURL, color, backgroundImageCache);

    public Type ItemTransactorType => typeof(TrackItemCollectionTransactor);

    /// The amount is counted from the cards, whatever is asked for here.
    public IEconomyItem Create(int amount) => new TrackItemCollectionCurrencyItem(TypeName);

    /// It looks the same everywhere.
    public IItemVisualConfig? GetItemVisualConfig(string? contextName) => ItemVisualConfigs.FirstOrDefault();

    public bool Unlocked(Economy economy) => unlockRequirement == null || economy.AmountOf(unlockRequirement) > 0;

    public bool Unlocked(int amount) => amount >= intUnlockRequirement;

    public void Unlock(Economy economy) => economy.AddItem(unlockRequirement?.Create(1));

    public List<IEconomyItem> GetRewards() => rewards.CreateItems();

    public bool HasAvailableLoot(Economy economy, Rarity rarity, IReadOnlyCollection<string>? filter = null) => this.IsMissingAny(economy, rarity, filter);

    public List<ICollectibleItemConfig> GetRandomRarityDrops(Rarity rarity, int count, IReadOnlyCollection<string>? filter = null) =>
        this.Candidates(rarity, filter).Draw(rarity, count, text => Log.Error(text));

    public override string ToString() => TypeName;
}
