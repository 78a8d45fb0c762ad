namespace Vistrel;

/// Through this the game wakes the sequence that waits for it.
public sealed class SequenceTriggerHandle : SequenceStepDependency
{
    /// For the log and the debugger.
    public string Name { get; set; } = "";

    /// What goes on when the game calls; at most one sequence waits.
    public Func<CancellationToken, Task>? OnComplete { get; set; }

    public bool IsActive => OnComplete != null;

    /// Ends when the woken sequence has stopped again.
    public Task Trigger(CancellationToken token) => OnComplete?.Invoke(token) ?? Task.CompletedTask;
}
