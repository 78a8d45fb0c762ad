namespace Vistrel;

/// A step that is completed from outside, after its own run is over. It then runs the sequence again from its index.
public interface IResumableSequenceStep : ISequenceStep
{
    /// Tells the step where it stands, before each run.
    void SetSequenceContext(int sequenceStepIndex, IResumableSequence resumableSequence);

    bool DidComplete();

    void ResetCompletion();
}
