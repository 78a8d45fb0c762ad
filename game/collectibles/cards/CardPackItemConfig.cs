namespace Wendlow;

/// A pack of cards. It waits with the player until she tears it open.
public sealed class CardPackItemConfig : CurrencyItemConfig, IStandaloneCollectView
{
    public CardPackLootTable LootTable { get; set; } = new();

    /// The light in which it is opened.
    public SKColor Color { get; set; }

    public Func<Node> CollectView { get; set; } = null!;
}
