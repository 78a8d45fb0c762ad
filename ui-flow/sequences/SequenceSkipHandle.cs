namespace Vistrel;

/// Through this the game skips whatever sequence listens.
public sealed class SequenceSkipHandle : SequenceStepDependency
{
    public Action? OnSkip { get; set; }

    public void Skip() => Guard.CallAll(OnSkip);
}
