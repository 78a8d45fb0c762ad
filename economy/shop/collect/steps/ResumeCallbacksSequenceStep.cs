namespace Tallymar;

/// Lets the counters of all that is in the bundle catch up.
public sealed class ResumeCallbacksSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public override Task Run(CancellationToken token)
    {
        Required.Economy.ResumeCallbacksFor(Required.ChildItems);
        return Task.CompletedTask;
    }
}
