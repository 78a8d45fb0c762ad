namespace Vistrel;

public sealed class ParallelSequence : ISequenceStep
{
    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];

    public Task Run(CancellationToken token) => Task.WhenAll(ChildSteps.Select(step => step.Run(token)).ToArray());
}
