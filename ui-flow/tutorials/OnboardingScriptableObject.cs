namespace Vistrel;

/// One tutorial: steps that remember, at each save, how far the player has come.
public sealed class OnboardingScriptableObject : IResumableSequence, ISequenceStep
{
    /// Stored for one that is finished or skipped, so that it stays so when steps are added.
    const int Finished = 10000;

    Action<int>? _onStepCompleted;
    int _startIndex;
    int _runs;
    bool _isSkipped;
    bool _needsTidying;

    /// Progress is stored under it.
    public string Name { get; set; } = null!;

    /// Steps that wait for the game stand directly in this list, never in a group.
    public IReadOnlyList<ISequenceStep> ChildSteps { get; set; } = [];

    public SequenceSkipHandle? SkipHandle { get; set; }

    /// Tidy up after a skip.
    public IReadOnlyList<ISequenceStep> StepsOnSkip { get; set; } = [];

    public void Init(Action<int>? onStepCompleted, int startIndex)
    {
        _onStepCompleted = onStepCompleted;
        _isSkipped = false;
        _needsTidying = false;
        _startIndex = startIndex;
        if (!Completed())
            SkipHandle?.OnSkip = OnSkip;
        foreach (var step in ChildSteps.OfType<IResumableSequenceStep>())
            step.ResetCompletion();
    }

    public bool Completed() => _startIndex >= ChildSteps.Count;

    /// The step that is running still ends.
    public void OnSkip()
    {
        _isSkipped = true;
        Save(Finished);
        if (_runs > 0)
            return;
        // What it waits for may never come, and its cover would stay for good.
        foreach (var step in ChildSteps.OfType<BaseFlowPathSequenceStep>())
            step.Withdraw();
        TutorialSafety.Run(() => TidyUp(Game.RunToken)).Forget();
    }

    public Task Run(CancellationToken token) => Run(_startIndex, token);

    public async Task<int> Run(int stepIndex, CancellationToken token)
    {
        _runs++;
        try
        {
            var i = stepIndex;
            for (; !_isSkipped && i < ChildSteps.Count && !token.IsCancellationRequested; i++)
            {
                _needsTidying = true;
                if (!await RunStep(i, token))
                    break;
                if (!token.IsCancellationRequested && !_isSkipped)
                    Passed(i);
            }
            if (_isSkipped)
                await TidyUp(token);
            return i;
        }
        finally
        {
            _runs--;
        }
    }

    /// False when the step waits for the game.
    async Task<bool> RunStep(int index, CancellationToken token)
    {
        var resumable = ChildSteps[index] as IResumableSequenceStep;
        resumable?.SetSequenceContext(index, this);
        await ChildSteps[index].Run(token);
        var complete = resumable?.DidComplete() ?? true;
        if (complete || token.IsCancellationRequested)
            resumable?.ResetCompletion();
        return complete;
    }

    void Passed(int index)
    {
        if (ChildSteps[index] is ISavingSequenceStep)
            Save(index + 1);
        else if (index == ChildSteps.Count - 1)
        {
            Save(Finished);
            SkipHandle?.OnSkip -= OnSkip;
        }
    }

    void Save(int index)
    {
        _startIndex = index;
        _onStepCompleted?.Invoke(index);
    }

    /// Once, and only after a tutorial that has shown something.
    async Task TidyUp(CancellationToken token)
    {
        if (!_needsTidying || token.IsCancellationRequested)
            return;
        _needsTidying = false;
        foreach (var step in StepsOnSkip.TakeWhile(_ => !token.IsCancellationRequested))
            await step.Run(token);
    }
}
