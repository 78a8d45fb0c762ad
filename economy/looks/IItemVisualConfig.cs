namespace Tallymar;

/// How one item type looks in one place: in a list, in the bar of balances, on its way there.
public interface IItemVisualConfig
{
    /// The place for which it was made.
    string? ContextName { get; }

    /// Null as long as it is not loaded.
    Picture? Icon { get; }

    /// What shows the item there.
    Func<Node>? ItemViewPrefab { get; }

    /// Where collected items fly.
    MoveTargetHandle? MoveTargetHandle { get; }

    string Description { get; }

    /// What a tap on the item opens.
    BaseViewController? OnClickViewController { get; }

    /// Smaller amounts are shown without a number.
    int MinVisibleAmount { get; }

    string GetName(int amount);

    /// Completes when the icon is there.
    Task LoadIcon(CancellationToken token);
}
