namespace Tallymar;

/// A look of which everything is at hand. Another one for the same item is made by `with`.
public sealed record ItemVisualConfig : IItemVisualConfig
{
    /// Null for the look that holds everywhere.
    public ItemVisualsHandle? VisualsHandle { get; init; }

    public string SingularName { get; set; } = "";

    /// Unless set, the singular serves for all amounts.
    public string PluralName { get; set; } = "";

    public string Description { get; set; } = "";

    /// Further settings, for the views that know them.
    public string? JsonData { get; init; }

    public Picture? Icon { get; init; }
    public Func<Node>? ItemViewPrefab { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public int MinVisibleAmount { get; init; }

    public string? ContextName => VisualsHandle?.Name;

    public string GetName(int amount) => IItemVisualConfig.NameFor(amount, SingularName, PluralName);

    public void SetName(string singularName, string pluralName)
    {
        SingularName = singularName;
        PluralName = pluralName;
    }

    public Task<Picture?> GetIconAsync(CancellationToken token) => IItemVisualConfig.NothingToLoad;
}
