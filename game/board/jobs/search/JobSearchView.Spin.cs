namespace Wendlow;

/// A light runs over the jobs, ever slower, and stops on the one that was drawn.
partial class JobSearchView
{
    /// Seconds that the light rests on a row at first. It rests so much longer after each `StepsPerGear` rows.
    const float Beat = 0.04f;
    const int StepsPerGear = 8;

    const float Pause = 0.3f;

    /// The row that is lit next, and the one that was drawn.
    int _jobIndex, _randomJobIndex;
    Routine? _idling;

    /// Further beats on a row, over the course of a call.
    public Curve TimeBetweenJobCurve { get; set; } = new(new(0, 0), new(0.5f, 1, 3, 3), new(1, 7, 24));
    public bool StopIdling { get; set; }

    /// There must be a job that is not done. The one with this name is taken if it is open.
    public JobItemConfig ChoseJob(string? name = null)
    {
        int[] open = [.. Enumerable.Range(0, _jobConfigs.Count).Where(i => _economy.AmountOf(_jobConfigs[i]) < _jobConfigs[i].MaxAmount)];
        var named = Array.FindAll(open, i => _jobConfigs[i].TypeName == name);
        _randomJobIndex = Game.Chance.Pick(named.Length > 0 ? named : open);
        return _jobConfigs[_randomJobIndex];
    }

    /// Ends when the chosen job can be taken, or with the view.
    public Task SpinLoop() => Run(async token =>
    {
        CallButton.Punch(0.2f, 0.2f).Then(() => _phone.SetAnswered(true));
        RingingSource.Stop();
        AnswerSource.Play();
        _phone.Play(_phone.Answer);
        var steps = 2 * SpawnedJobs.Count - _jobIndex + _randomJobIndex + 1;
        for (var i = 0; i < steps; i++)
        {
            var rest = (i / StepsPerGear + 1 + TimeBetweenJobCurve.At((float)i / steps)) * Beat;
            await Light(rest, rest, last: i == steps - 1, token);
        }
        // Two, so that one tap does not skip all of it.
        await Flow.SkippableDelay(Pause, token);
        await Flow.SkippableDelay(Pause, token);
        await ShowChosenJob(_jobConfigs[_randomJobIndex], token);
    }).Ended;

    public Task OnCallButtonClicked() => SpinLoop();

    /// For a telephone that she answers herself: the light strolls over the jobs until `StopIdling` is set. In play the call is taken for her.
    public Task IdleSpin() => Run(async token =>
    {
        await Stroll(1, 1, token);
        LogIdleEnd();
    }).Ended;

    public void RunIdleSpinRoutine() => _idling = Run(token => Stroll(0.5f, 0.3f, token));

    public void StopIdleSpinRoutine()
    {
        LogIdleEnd();
        SpawnedJobs[_jobIndex].RemoveHighlight();
        Advance();
        _idling?.Stop();
    }

    public void DoHighlightScale() => Highlight.ScaleTo(0.5f, 0.35f, Ease.OutSine).Then(() => Highlight.ScaleTo(1, 0.15f));

    async Task Stroll(float swell, float rest, CancellationToken token)
    {
        while (!StopIdling)
            await Light(swell, rest, last: false, token);
    }

    /// The row swells in `swell` seconds and is lit for `rest`; the last one stays lit.
    async Task Light(float swell, float rest, bool last, CancellationToken token)
    {
        var row = SpawnedJobs[_jobIndex];
        if (last)
            row.ScaleTo(1.15f, swell).Then(() => row.ScaleTo(1, 0.3f, Ease.InOutBack, delay: 1));
        else
            row.ScaleTo(1.08f, swell).Then(() => row.ScaleTo(1, 1.1f * swell));
        row.Highlight(withBorder: true);
        await Game.Seconds(rest, token);
        if (!last)
            row.RemoveHighlight();
        Advance();
    }

    void Advance() => _jobIndex = (_jobIndex + 1) % SpawnedJobs.Count;

    void LogIdleEnd() => Log.Info($"STOPPED IDLING ON JOB INDEX {_jobIndex}");
}
