namespace Vistrel;

/// Waits until the game fires the handle.
public sealed class TriggerSequenceStep : ResumableSequenceStep<SequenceTriggerHandle>
{
    public override void ResetCompletion()
    {
        base.ResetCompletion();
        Dependency?.OnComplete = null;
    }

    protected override void Arm() => Required.OnComplete = token =>
    {
        Required.OnComplete = null;
        return Complete(token);
    };
}
