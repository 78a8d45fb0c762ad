namespace Tallymar;

/// Gives things of the bundle; all of them when the filter leaves none.
public sealed class AddItemsSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public IReadOnlyList<ScriptableObjectItemConfig> ItemsFilter { get; init; } = [];

    /// The filter names what is not given.
    public bool ExcludeInFilter { get; init; }

    public override Task Run(CancellationToken token)
    {
        var chosen = Required.ChildItems.Where(item => ItemsFilter.Any(type => type.TypeName == item.TypeName) != ExcludeInFilter).ToList();
        Required.Economy.AddItems(chosen.Count > 0 ? chosen : Required.ChildItems);
        return Task.CompletedTask;
    }
}
