namespace Wendlow;

/// A reward that is a round of the flag game.
public sealed class PinGameItemConfig : CurrencyItemConfig, IStandaloneCollectView
{
    public Func<Node> CollectView { get; set; } = null!;
}
