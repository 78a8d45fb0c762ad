namespace Tallymar;

/// Lets all things of the bundle fly, one after the other.
public sealed class CollectItemsSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public override Task Run(CancellationToken token) => Required.CollectItems(token);
}
