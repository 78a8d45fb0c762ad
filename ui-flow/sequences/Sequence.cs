namespace Vistrel;

/// Runs steps one after the other, to the last one even when cancelled.
public sealed class Sequence : ISequenceStep
{
    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];

    public async Task Run(CancellationToken token)
    {
        foreach (var step in ChildSteps)
            await step.Run(token);
    }
}
