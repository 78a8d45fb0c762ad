namespace Vistrel;

/// Runs all its steps at once and ends with the last.
public sealed class ParallelSequence : ISequenceStep
{
    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];

    public Task Run(CancellationToken token) => Task.WhenAll(ChildSteps.Select(step => step.Run(token)).ToArray());
}
