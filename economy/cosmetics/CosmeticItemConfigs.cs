namespace Tallymar;

/// A catalogue of cosmetics. Each brings two item types: itself, and the product that sells it.
public class CosmeticItemConfigs : BaseItemConfigList
{
    /// In the order in which they are shown. Players store positions: only ever append.
    public IReadOnlyList<Cosmetic> CosmeticItems { get; set; } = [];

    public ItemVisualsHandle DefaultVisualHandle { get; set; } = null!;
    public MoveTargetHandle? MoveTargetHandle { get; set; }
    public IReadOnlyList<CosmeticItemAdditionalVisualConfig> AdditionalVisualConfigs { get; set; } = [];

    /// All their products share these looks.
    public IReadOnlyList<ItemVisualConfig> ProductVisualConfigs { get; set; } = [];

    public override IEnumerable<IItemFactory> GetItems() => [.. CosmeticItems, .. GetProductItems()];

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => [.. GetVisualConfigProviders(), .. GetProductVisualConfigProviders()];

    /// New ones each time: only those that the economy has got follow the service's prices.
    public List<CosmeticProductItemFactory> GetProductItems() => [.. CosmeticItems.Select(cosmetic => new CosmeticProductItemFactory(cosmetic))];

    /// What the player owns comes first, and among equals the common before the rare. Balances are read when the sequence is walked.
    public IEnumerable<Cosmetic> GetCosmeticItemsSorted(Economy economy) =>
        CosmeticItems.OrderBy(cosmetic => economy.AmountOf(cosmetic) < 1).ThenBy(cosmetic => cosmetic.ItemRarity);

    /// The first one for a position that does not exist.
    public Cosmetic? GetCosmetic(int index) => CosmeticItems.ElementAtOrDefault(index) ?? CosmeticItems.FirstOrDefault();

    /// One for each cosmetic, with all its looks: the economy keeps only one provider of a name.
    public List<IItemVisualConfigProvider> GetVisualConfigProviders() => [.. CosmeticItems.Select(it => new VisualConfigProvider(it.Id, LooksOf(it)))];

    public List<IItemVisualConfigProvider> GetProductVisualConfigProviders() =>
        [.. GetProductItems().Select(product => new VisualConfigProvider(product.TypeName, ProductVisualConfigs))];

    CosmeticVisualConfigProvider[] LooksOf(Cosmetic cosmetic) =>
    [
        new(cosmetic, MoveTargetHandle, DefaultVisualHandle),
        .. AdditionalVisualConfigs.Select(look => new CosmeticVisualConfigProvider(cosmetic, look.MoveTargetHandle, look.VisualsHandle, look.Prefab)),
    ];
}

/// A further place where the cosmetics of a catalogue are shown.
public readonly record struct CosmeticItemAdditionalVisualConfig(ItemVisualsHandle VisualsHandle, Func<Node>? Prefab, MoveTargetHandle? MoveTargetHandle);
