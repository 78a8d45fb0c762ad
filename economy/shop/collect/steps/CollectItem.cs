namespace Tallymar;

/// Lets the thing fly at which the sequence stands.
public sealed class CollectItem : SequenceStepWithDependency<BundleCollectViewController>
{
    public override Task Run(CancellationToken token) => Required.CollectItem(Required.CurrentItem, token);
}
