namespace Vistrel;

/// Stops at a step that waits for the game, and goes on from there when the game has done its part.
public sealed class ResumableSequence : IResumableSequence, ISequenceStep
{
    Action<int>? _onStepCompleted;

    public IReadOnlyList<ISequenceStep> ChildSteps { get; init; } = [];

    /// Told the index of each step that the game completed.
    public void SetCallback(Action<int> callback) => _onStepCompleted = callback;

    public Task Run(CancellationToken token) => Run(0, token);

    public async Task<int> Run(int stepIndex, CancellationToken token)
    {
        var i = stepIndex;
        for (; i < ChildSteps.Count && !token.IsCancellationRequested; i++)
        {
            var waiting = ChildSteps[i] as IResumableSequenceStep;
            waiting?.SetSequenceContext(i, this);
            await ChildSteps[i].Run(token);
            if (waiting == null)
                continue;
            if (!waiting.DidComplete())
                return i;
            _onStepCompleted?.Invoke(i);
            waiting.ResetCompletion();
        }
        return i;
    }
}
