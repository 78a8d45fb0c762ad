namespace Vistrel;

/// A sequence that the game can skip. The step that is running still ends, then the steps for skipping tidy up.
public sealed class SequenceWithSkip : SequenceStepWithDependency<SequenceSkipHandle>
{
    public bool AllowExecutionAfterSkip { get; init; }
    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];
    public IReadOnlyList<ISequenceStep> StepsOnSkip { get; init; } = [];

    public override async Task Run(CancellationToken token)
    {
        if (await WasSkipped(token))
            foreach (var step in StepsOnSkip)
            {
                if (token.IsCancellationRequested)
                    return;
                await step.Run(token);
            }
    }

    async Task<bool> WasSkipped(CancellationToken token)
    {
        var skipped = false;
        void Skip() => skipped = true;

        if (Dependency != null)
            Dependency.OnSkip += Skip;
        try
        {
            foreach (var step in ChildSteps)
            {
                if (!AllowExecutionAfterSkip && (skipped || token.IsCancellationRequested))
                    break;
                await step.Run(token);
            }
        }
        finally
        {
            if (Dependency != null)
                Dependency.OnSkip -= Skip;
        }
        return skipped;
    }
}
