namespace Tallymar;

/// A card as the service describes it. It has a look for each of the templates, which say how cards are shown in their places.
public sealed class BackendCollectibleItemConfig(
    string name, string packName, string? imageURL, float dropWeight, float percentOwned, Rarity rarity, string description,
    long id, long connectedId, long migrationId, IReadOnlyList<ItemVisualConfig> templateVisuals, BackgroundImageCache? backgroundImageCache)
    : ICollectibleItemConfig, IItemVisualConfigProvider
{
    readonly CollectibleItemVisualConfig[] _looks =
        CollectibleItemVisualConfig.ForEach(templateVisuals, name, packName, description, imageURL, SKColors.White, backgroundImageCache);

    public long Id { get; } = id;
    public string TypeName { get; } = FormattableString.Invariant($"collectible_{id}");
    public long MigrateFromId => migrationId;
    public long ConnectedId => connectedId;
    public Rarity Rarity => rarity;
    public float DropWeight => dropWeight;
    public float PercentOwned => percentOwned;

    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs => _looks;

    public Type ItemTransactorType => typeof(CollectibleItemTransactor);

    public IEconomyItem Create(int amount) => new CollectibleCurrencyItem(amount, TypeName, Id);

    public IItemVisualConfig? GetItemVisualConfig(string? contextName) => _looks.ForContext(contextName);

    /// For a text that has come later.
    public void SetDescription(string text)
    {
        foreach (var look in _looks)
            look.Description = text;
    }

    public override string ToString() => TypeName;
}
