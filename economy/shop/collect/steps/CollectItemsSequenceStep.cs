/*
 * Lets the bundle's listed things fly one after another, while the view is alive.
 */
namespace Tallymar;

public sealed class CollectItemsSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public override Task Run(CancellationToken token) => Required.CollectItems(token);
}
