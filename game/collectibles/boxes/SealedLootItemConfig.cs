namespace Wendlow;

/// A box or a crate. It waits with the player until she opens it, and only its reveal knows what is inside.
public sealed class SealedLootItemConfig : CurrencyItemConfig, IStandaloneCollectView
{
    public Func<Node> CollectView { get; set; } = null!;
}
