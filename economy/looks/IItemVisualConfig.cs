namespace Tallymar;

/// How one item type looks in one place: in a list, in the bar of balances, on its way there.
public interface IItemVisualConfig
{
    /// What `GetIconAsync` gives for a look whose icon is at hand.
    static readonly Task<Picture?> NothingToLoad = Task.FromResult<Picture?>(null);

    /// The place for which it was made.
    string? ContextName { get; }

    /// Null as long as it is not loaded.
    Picture? Icon { get; }

    Func<Node>? ItemViewPrefab { get; }

    /// Where collected items fly.
    MoveTargetHandle? MoveTargetHandle { get; }

    string Description { get; }

    /// What a tap on the item opens.
    BaseViewController? OnClickViewController { get; }

    /// Smaller amounts are shown without a number.
    int MinVisibleAmount { get; }

    string GetName(int amount);

    /// The singular also serves where there is no plural.
    static string NameFor(int amount, string? singular, string? plural) => (amount == 1 || string.IsNullOrEmpty(plural) ? singular : plural) ?? "";

    /// Completes when `Icon` is there, with the picture if it had to be loaded.
    Task<Picture?> GetIconAsync(CancellationToken token);
}
