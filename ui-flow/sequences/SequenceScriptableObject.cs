namespace Vistrel;

/// A sequence that several places share. Cancelling ends it after the step that is running.
public sealed class SequenceScriptableObject : ISequenceStep
{
    public IReadOnlyList<ISequenceStep> ChildSteps { get; set; } = [];

    public async Task Run(CancellationToken token)
    {
        foreach (var step in ChildSteps)
        {
            if (token.IsCancellationRequested)
                return;
            await step.Run(token);
        }
    }
}
