namespace Tallymar;

/// Holds back the counters of all that is in the bundle.
public sealed class PauseCallbacksSequenceStep : SequenceStepWithDependency<BundleCollectViewController>
{
    public override Task Run(CancellationToken token)
    {
        Required.Economy.PauseCallbacksFor(Required.ChildItems);
        return Task.CompletedTask;
    }
}
