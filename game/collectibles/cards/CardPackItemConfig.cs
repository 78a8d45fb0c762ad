namespace Wendlow;

/// A pack of cards. It waits with the player until she tears it open.
public sealed class CardPackItemConfig : ScriptableObjectItemConfig, IStandaloneCollectView
{
    public string Name { get; set; } = "";
    public CardPackLootTable LootTable { get; set; } = null!;

    /// What its foil is printed with.
    public Picture Material { get; set; } = null!;

    public Rarity Rarity { get; set; }

    /// The light in which it is opened.
    public SKColor Color { get; set; }

    /// The term of its title.
    public string I2String { get; set; } = "";

    public Func<Node> CollectView { get; set; } = null!;

    public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
