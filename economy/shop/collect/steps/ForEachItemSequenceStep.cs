/*
 * Runs all its child steps in order for one item before it goes on to the next.
 */
namespace Tallymar;

public sealed class ForEachItemSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];

    public override async Task Run(CancellationToken token)
    {
        foreach (var item in Required.ChildItems)
        {
            // Set before the steps run, since `CollectItem` reads it; the last item stays set
            // afterwards.
            Required.CurrentItem = item;
            foreach (var step in ChildSteps)
                await step.Run(token);
        }
    }
}
