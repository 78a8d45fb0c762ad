namespace Vistrel;

/// Base of the steps that hand over to the game. The sequence stops at them, and goes on inside the call with which the game answers.
public abstract class ResumableSequenceStep<TSequenceStepDependency> : SequenceStepWithDependency<TSequenceStepDependency>, IResumableSequenceStep
    where TSequenceStepDependency : class
{
    IResumableSequence? _resumableSequence;
    int _stepIndex;
    bool _didComplete;

    public void SetSequenceContext(int sequenceStepIndex, IResumableSequence resumableSequence)
    {
        _stepIndex = sequenceStepIndex;
        _resumableSequence = resumableSequence;
    }

    public bool DidComplete() => _didComplete;

    public virtual void ResetCompletion() => _didComplete = false;

    public override Task Run(CancellationToken token)
    {
        if (!_didComplete)
            Arm();
        return Task.CompletedTask;
    }

    /// Leaves `Complete` where the game will find it.
    protected abstract void Arm();

    /// What fails further on must not reach the game, whose button would then never do its work.
    protected Task Complete(CancellationToken token)
    {
        _didComplete = true;
        return _resumableSequence is { } sequence ? TutorialSafety.Run(() => sequence.Run(_stepIndex, token)) : Task.CompletedTask;
    }
}
