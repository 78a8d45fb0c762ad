namespace Vistrel;

/// Wakes the sequence that waits on the handle, and goes on when that one has stopped again.
public sealed class TriggerAnotherSequenceStep : SequenceStepWithDependency<SequenceTriggerHandle>
{
    public override Task Run(CancellationToken token) => Required.Trigger(token);
}
