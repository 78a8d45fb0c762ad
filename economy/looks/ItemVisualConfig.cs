namespace Tallymar;

/// A look of which everything is at hand. Another one for the same item is made by `with`.
public sealed record ItemVisualConfig : IItemVisualConfig
{
    /// Null for the look that holds everywhere.
    public ItemVisualsHandle? VisualsHandle { get; init; }

    public string SingularName { get; init; } = "";

    /// Unless set, the singular serves for all amounts.
    public string PluralName { get; init; } = "";

    public string Description { get; init; } = "";
    public Picture? Icon { get; init; }
    public Func<Node>? ItemViewPrefab { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public int MinVisibleAmount { get; init; }

    public string? ContextName => VisualsHandle?.Name;

    public string GetName(int amount) => amount == 1 || PluralName == "" ? SingularName : PluralName;

    public Task LoadIcon(CancellationToken token) => Task.CompletedTask;
}
