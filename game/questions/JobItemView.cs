namespace Wendlow;

/// How the boss takes it. Three wrong answers cost the job.
public enum JobBossPatience
{
    Happy,
    Questionable,
    Mad,
    Fired,
    JobCompleted,
}

/// The way through a job in ten steps, watched by the boss.
public sealed class JobItemView : Node2D
{
    /// Right answers after which nothing can be lost any more, the last one ends the job.
    public static readonly int[] Checkpoints = [4, 7, 10];

    static readonly string[] Faces = ["smiling-face-with-smiling-eyes", "thinking-face", "angry-face", "pouting-face", "partying-face"];

    readonly Image _boss = new() { Solid = false, DieCut = true, Anchor = Anchor.Left, Size = new(92) };
    readonly JobProgressBarItem[] _steps = [.. Enumerable.Range(1, Checkpoints[^1]).Select(step => new JobProgressBarItem(Checkpoints.Contains(step)))];

    public JobItemView()
    {
        Size = new(790, 96);
        Children = [_boss, new Row(Gaps.XS) { Margins = new(116, 0, 0, 0), Align = Align.Center, Children = _steps }];
    }

    public JobBossPatience BossPatience { get; private set; }

    /// `progress` counts right answers.
    public void Init(int progress)
    {
        SetBossPatience(JobBossPatience.Happy);
        Show(progress);
    }

    public void SetBossPatience(JobBossPatience patience)
    {
        BossPatience = patience;
        _boss.Picture = Picture.Shipped(Faces[(int)patience]);
        if (Shown)
            _boss.Punch(0.35f, 0.4f);
    }

    /// The step that was just answered swells.
    public void GoTo(int progress)
    {
        Show(progress);
        _steps[progress - 1].Punch(0.6f, 0.6f, vibrato: 2);
    }

    /// One after the other, what was not safe yet is lost.
    public async Task FallBackTo(int progress, CancellationToken token)
    {
        for (var step = _steps.Count(it => it.State != JobProgressBarItemState.Inactive); step > progress; step--)
        {
            _steps[step - 1].Punch(0.2f, 0.3f);
            Show(step - 1);
            await Game.Delay(200, token);
        }
    }

    void Show(int progress)
    {
        var safe = Checkpoints.LastOrDefault(checkpoint => checkpoint <= progress);
        foreach (var (i, step) in _steps.Index())
            step.State = i < safe ? JobProgressBarItemState.Completed
                : i < progress ? JobProgressBarItemState.Answered
                : i == progress ? JobProgressBarItemState.Active
                : JobProgressBarItemState.Inactive;
    }
}
